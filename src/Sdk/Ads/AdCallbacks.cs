using System;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Tells when an ad has been loaded, with what it brings in, and when one has been closed. Listeners go with their scene, unless
/// they are persistent.
/// </summary>
public static class AdCallbacks
{
    internal static Action<float>? OnRewardedAdLoaded;
    internal static Action<float>? OnRewardedAdLoadPersistent;
    internal static Action<float>? OnInterstitialAdLoaded;
    internal static Action<float>? OnInterstitialAdLoadPersistent;
    internal static Action<float>? OnRewardedInterstitialAdLoaded;
    internal static Action<float>? OnRewardedInterstitialAdLoadPersistent;
    internal static Action? OnRewardedAdDismissed;
    internal static Action? OnRewardedAdDismissedPersistent;
    internal static Action? OnInterstitialAdDismissed;
    internal static Action? OnInterstitialAdDismissedPersistent;
    internal static Action? OnRewardedInterstitialAdDismissed;
    internal static Action? OnRewardedInterstitialAdDismissedPersistent;

    static AdCallbacks() => App.Ended += static () =>
    {
        ForgetSceneListeners();
        OnRewardedAdLoadPersistent = OnInterstitialAdLoadPersistent = OnRewardedInterstitialAdLoadPersistent = null;
        OnRewardedAdDismissedPersistent = OnInterstitialAdDismissedPersistent = OnRewardedInterstitialAdDismissedPersistent = null;
    };

    public static void AddRewardedAdLoadListener(Action<float> listener) => OnRewardedAdLoaded += listener;

    public static void RemoveRewardedAdLoadListener(Action<float> listener) => OnRewardedAdLoaded -= listener;

    public static void AddPersistentRewardedAdLoadListener(Action<float> listener) => OnRewardedAdLoadPersistent += listener;

    public static void RemovePersistentRewardedAdLoadListener(Action<float> listener) => OnRewardedAdLoadPersistent -= listener;

    public static void AddPersistentInterstitialAdLoadListener(Action<float> listener) => OnInterstitialAdLoadPersistent += listener;

    public static void RemovePersistentInterstitialAdLoadListener(Action<float> listener) => OnInterstitialAdLoadPersistent -= listener;

    public static void AddRewardedInterAdLoadListener(Action<float> listener) => OnRewardedInterstitialAdLoaded += listener;

    public static void RemoveRewardedInterAdLoadListener(Action<float> listener) => OnRewardedInterstitialAdLoaded -= listener;

    public static void AddPersistentRewardedInterAdLoadListener(Action<float> listener) => OnRewardedInterstitialAdLoadPersistent += listener;

    public static void RemovePersistentRewardedInterAdLoadListener(Action<float> listener) => OnRewardedInterstitialAdLoadPersistent -= listener;

    public static void AddRewardedAdDismissedListener(Action listener) => OnRewardedAdDismissed += listener;

    public static void RemoveRewardedAdDismissedListener(Action listener) => OnRewardedAdDismissed -= listener;

    public static void AddPersistentRewardedAdDismissedListener(Action listener) => OnRewardedAdDismissedPersistent += listener;

    public static void RemovePersistentRewardedAdDismissedListener(Action listener) => OnRewardedAdDismissedPersistent -= listener;

    public static void AddInterstitialAdDismissedListener(Action listener) => OnInterstitialAdDismissed += listener;

    public static void RemoveInterstitialAdDismissedListener(Action listener) => OnInterstitialAdDismissed -= listener;

    public static void AddPersistentInterstitialAdDismissedListener(Action listener) => OnInterstitialAdDismissedPersistent += listener;

    public static void RemovePersistentInterstitialAdDismissedListener(Action listener) => OnInterstitialAdDismissedPersistent -= listener;

    public static void AddRewardedInterAdDismissedListener(Action listener) => OnRewardedInterstitialAdDismissed += listener;

    public static void RemoveRewardedInterAdDismissedListener(Action listener) => OnRewardedInterstitialAdDismissed -= listener;

    public static void AddPersistentRewardedInterAdDismissedListener(Action listener) => OnRewardedInterstitialAdDismissedPersistent += listener;

    public static void RemovePersistentRewardedInterAdDismissedListener(Action listener) => OnRewardedInterstitialAdDismissedPersistent -= listener;

    internal static void Init() => Scenes.Unloaded += static _ => ForgetSceneListeners();

    /// <summary>Either kind of video may serve whoever waits for a reward.</summary>
    internal static void TellRewardedLoaded(float revenue)
    {
        OnRewardedAdLoaded.SafeInvoke(revenue);
        OnRewardedAdLoadPersistent.SafeInvoke(revenue);
        TellRewardedInterLoaded(revenue);
    }

    internal static void TellInterstitialLoaded(float revenue)
    {
        OnInterstitialAdLoaded.SafeInvoke(revenue);
        OnInterstitialAdLoadPersistent.SafeInvoke(revenue);
        TellRewardedInterLoaded(revenue);
    }

    internal static void TellRewardedDismissed()
    {
        OnRewardedAdDismissed.SafeInvoke();
        OnRewardedAdDismissedPersistent.SafeInvoke();
    }

    internal static void TellInterstitialDismissed()
    {
        OnInterstitialAdDismissed.SafeInvoke();
        OnInterstitialAdDismissedPersistent.SafeInvoke();
    }

    internal static void TellRewardedInterDismissed()
    {
        OnRewardedInterstitialAdDismissed.SafeInvoke();
        OnRewardedInterstitialAdDismissedPersistent.SafeInvoke();
    }

    static void TellRewardedInterLoaded(float revenue)
    {
        OnRewardedInterstitialAdLoaded.SafeInvoke(revenue);
        OnRewardedInterstitialAdLoadPersistent.SafeInvoke(revenue);
    }

    static void ForgetSceneListeners()
    {
        OnRewardedAdLoaded = OnInterstitialAdLoaded = OnRewardedInterstitialAdLoaded = null;
        OnRewardedAdDismissed = OnInterstitialAdDismissed = OnRewardedInterstitialAdDismissed = null;
    }
}
