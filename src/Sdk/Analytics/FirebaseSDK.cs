/*
 * Starts the online service and remembers the answer in InitializationStatus, which
 * FirebaseAnalyticsManager reads to choose between sending and queueing. Init hashes the
 * installation ID and hands the rest to a coroutine, which either marks the start as failed and
 * tells RemoteConfigManager to give up, or calls Start. Waiting listeners hear the result last and
 * are then forgotten.
 */
using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Starts the online service; the first fetch of remote values follows it.</summary>
static class FirebaseSDK
{
    static Action<bool>? _onInitialized;

    static FirebaseSDK() => App.Ended += static () =>
    {
        InitializationStatus = null;
        _onInitialized = null;
    };

    /// <summary>None until the service has answered, then whether it can be used.</summary>
    public static bool? InitializationStatus { get; private set; }

    public static void AddInitializationListener(Action<bool> listener)
    {
        // After the answer a listener is called at once and not stored, so it runs one time
        // whether it comes early or late.
        if (InitializationStatus is { } status)
            listener.SafeInvoke(status);
        else
            _onInitialized += listener;
    }

    public static void RemoveInitializationListener(Action<bool> listener)
    {
        if (InitializationStatus == null)
            _onInitialized -= listener;
    }

    public static void Init(EventCollector events)
    {
        Log.InfoSilent(Tag.DATA, "Firebase trying to initialize");
        var deviceId = Hash.GetSHA256Hash(OnlineServices.InstallationId);
        Log.Info(Tag.DATA, $"Firebase hashed device ID: {deviceId}");
        CoroutineManager.Invoke(CheckDependencies(events, deviceId));
    }

    static IEnumerator CheckDependencies(EventCollector events, string deviceId)
    {
        yield return null;
        if (OnlineServices.Obstacle is { } obstacle)
        {
            Log.Error(Tag.DATA, $"Could not resolve all Firebase dependencies: {obstacle}");
            InitializationStatus = false;
            RemoteConfigManager.GiveUp();
        }
        else
        {
            Start(events, deviceId);
        }
        // By now Start has submitted the queued calls, so on success listeners find them already
        // handed over.
        _onInitialized.SafeInvoke(InitializationStatus == true);
        _onInitialized = null;
    }

    static void Start(EventCollector events, string deviceId)
    {
        Log.InfoSilent(Tag.DATA, "Successfully initialized Firebase");
        // Must come before SubmitQueuedObjects, which would otherwise queue its items again
        // without end.
        InitializationStatus = true;
        // Straight to the service: every installation counts, whatever share of the players sends events.
        if (SessionTracker.IsFirstOpen && !Initializer.IsDebug)
            events.LogEvent("device_id_hash", [new("id", deviceId)]);
        RemoteConfigManager.Init();
        Analytics.SubmitQueuedObjects();
        Log.Info(Tag.DATA, $"Setting Firebase installation ID: {OnlineServices.InstallationId}");
        // Goes through the usual path, so the ID reaches the service as a user property if the
        // remote configuration names it and marks it as one.
        Analytics.SetUserProperty("installation_id", OnlineServices.InstallationId);
        PushNotificationManager.Init();
    }
}
