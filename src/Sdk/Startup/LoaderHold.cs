using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core.Internal;

// The loader hold keeps the game behind its loading screen until the SDK is ready or a time limit has passed.
public static partial class Initializer
{
    const float ShortestInitialWait = 5;
    const float LongestWaitOffline = 1;

    static float _maxInitialWaitTime = 6;
    static bool _loaderHoldRequired = true;
    static Routine? _loadingProcess;
    static Action? _onLoaderHoldCompleted;

    /// <summary>Seconds of loading after which the game begins whatever is still missing; at least 5.</summary>
    public static float MaxInitialWaitTime
    {
        get => _maxInitialWaitTime;
        set => _maxInitialWaitTime = Math.Max(value, ShortestInitialWait);
    }

    /// <summary>Seconds spent loading, without those in which the program was paused.</summary>
    public static float LoadingTime { get; private set; }

    public static bool LoaderHoldRequired() => _loaderHoldRequired;

    /// <summary>Calls when the game may begin, at once if it already may.</summary>
    public static void AddLoaderHoldCompletedListener(Action? listener)
    {
        if (_loaderHoldRequired)
            _onLoaderHoldCompleted += listener;
        else
            listener.SafeInvoke();
    }

    public static void RemoveLoaderHoldCompletedListener(Action? listener) => _onLoaderHoldCompleted -= listener;

    internal static void StartLoadingProcess() => _loadingProcess ??= CoroutineManager.Invoke(LoadingProcess());

    static IEnumerator LoadingProcess()
    {
        Log.Info(Tag.PRIVACY, "Loading process started");
        LoadingTime = 0;
        var previousTime = Clock.RealTime;
        while (true)
        {
            yield return null;
            if (AppPauseTracker.IsPaused)
            {
                previousTime = Clock.RealTime;
                continue;
            }

            LoadingTime += (float)(Clock.RealTime - previousTime);
            previousTime = Clock.RealTime;
            var privacyHoldRequired = PrivacyManager.LoaderHoldRequired();
            if (!privacyHoldRequired && PrivacyManager.IsFirstRequest)
                yield return PrivacyManager.AskConsentAsync();
            if (MayBegin(privacyHoldRequired))
                break;
        }
        ReleaseLoaderHold();
    }

    static bool MayBegin(bool privacyHoldRequired) =>
        LoadingTime > MaxInitialWaitTime
        || (!ConnectionListener.Reachable && LoadingTime > LongestWaitOffline && !UserDataSynchronizer.IsRequesting())
        || (!privacyHoldRequired && RemoteConfigManager.FetchStatus.HasValue && !UserIdentification.IsRequesting() && !UserDataSynchronizer.IsRequesting());

    static void ReleaseLoaderHold()
    {
        try
        {
            // Those who are called may add others, which are then still waiting.
            while (_onLoaderHoldCompleted is { } listeners)
            {
                _onLoaderHoldCompleted = null;
                listeners.SafeInvoke();
            }
        }
        finally
        {
            _loaderHoldRequired = false;
        }
    }

    static void ResetLoaderHold()
    {
        _maxInitialWaitTime = 6;
        _loaderHoldRequired = true;
        _loadingProcess = null;
        _onLoaderHoldCompleted = null;
        LoadingTime = 0;
    }
}
