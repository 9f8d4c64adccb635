/*
 * Asks the platform at a fixed interval whether the internet can be reached and tells listeners
 * when the answer changes. Init takes the interval from the remote configuration, sets the first
 * state and starts the checks. Listeners are dropped with the scene unless they were added as
 * persistent.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>Watches whether the internet can be reached.</summary>
public static class ConnectionListener
{
    static Action<bool>? _onConnectionStatusChanged;
    static Action<bool>? _onConnectionStatusChangedPersistent;

    static ConnectionListener() => App.Ended += static () =>
    {
        _onConnectionStatusChanged = _onConnectionStatusChangedPersistent = null;
        Reachable = false;
    };

    /// <summary>Whether there is a way into the internet; no server may answer all the same.</summary>
    public static bool Reachable { get; private set; }

    /// <summary>Hears each change until the scene changes.</summary>
    public static void AddListener(Action<bool> listener) => _onConnectionStatusChanged += listener;

    public static void RemoveListener(Action<bool> listener) => _onConnectionStatusChanged -= listener;

    public static void AddPersistentListener(Action<bool> listener) => _onConnectionStatusChangedPersistent += listener;

    public static void RemovePersistentListener(Action<bool> listener) => _onConnectionStatusChangedPersistent -= listener;

    internal static void Init()
    {
        var settings = RemoteConfigManager.GetJsonClass("QZL_network_connectivity", new ConnectionParams(), QuasselJson.BINDING_FLAGS);
        // Set without comparing, so listeners added before Init hear the first state even when it
        // is false, as Reachable already was.
        SetReachable(Network.IsReachable);
        Scenes.Unloaded += static _ => _onConnectionStatusChanged = null;
        // Goes on during every kind of pause, so a connection lost behind an ad is noticed before
        // the game continues.
        PeriodicUpdater.AddPeriodicUpdateListener(PeriodicCheck, settings.Interval, updateOnPause: true, PauseReason.All);
    }

    static void PeriodicCheck(float elapsed)
    {
        if (Network.IsReachable != Reachable)
            SetReachable(!Reachable);
    }

    static void SetReachable(bool reachable)
    {
        // Changed before the listeners are called, so that Reachable already agrees with what they
        // are told.
        Reachable = reachable;
        _onConnectionStatusChanged.SafeInvoke(reachable);
        _onConnectionStatusChangedPersistent.SafeInvoke(reachable);
    }
}
