/*
 * Connects the ad system to AdMob: InitializeSDK starts the network once, and the Activate methods
 * hand the base class a controller for each kind of ad. The start state and the waiting listeners
 * are static, so controllers and ad sources can ask for them without holding a manager. The
 * network answers on another thread, so its answer is queued to the main one, where OnInitialized
 * sets the flag and calls whoever waited.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization.Admob;
using Tervin.Quassel.Tools.Internal;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization;

/// <summary>Serves all kinds of ads from a second network, which loads one ad at a time and takes no part in the price flow.</summary>
sealed class AdmobAdManager : BaseAdManager
{
    static Action? _onSdkInitialized;

    /// <summary>
    /// Static state would outlive the end of the app, so it is cleared then and no old listener is
    /// called by a later start.
    /// </summary>
    static AdmobAdManager() => App.Ended += static () =>
    {
        IsInitialized = false;
        _onSdkInitialized = null;
    };

    public static bool IsInitialized { get; private set; }

    /// <summary>Calls when the network has started, at once if it has.</summary>
    public static void AddSdkInitializedListener(Action listener)
    {
        if (IsInitialized)
            listener();
        else
            _onSdkInitialized += listener;
    }

    public override void InitializeSDK()
    {
        if (InitInvoked)
            return;
        InitInvoked = true;
        Log.InfoSilent(Tag.ADS, "AdMob SDK initialization invoked.");
        AdmobSdk.Initialize(static adapters => MainThreadDispatcher.Enqueue(() => OnInitialized(adapters)));
    }

    public override bool ActivateBannerComponent()
    {
        BannerComponent = new AdmobBannerController();
        return true;
    }

    public override bool ActivateInterstitialComponent()
    {
        InterstitialComponent = new AdmobInterstitialController();
        return true;
    }

    public override bool ActivateRewardedVideoComponent()
    {
        RewardedVideoComponent = new AdmobRewardedController();
        return true;
    }

    public override void OpenTestPanel(Action<string> refused) => AdmobSdk.OpenAdInspector(error =>
    {
        if (error == null)
            return;
        Log.Error(Tag.ADS, "Failed to open AdMob Ad Inspector: " + error);
        refused(error);
    });

    static void OnInitialized((string Adapter, string State)[] adapters)
    {
        IsInitialized = true;
        // The flag is set and the list emptied before the calls, so a listener added from within
        // one of them runs at once.
        var listeners = _onSdkInitialized;
        _onSdkInitialized = null;
        listeners.SafeInvoke();
        foreach (var (adapter, state) in adapters)
            Log.InfoSilent(Tag.ADS, $"AdMob adapter {adapter}: {state}");
    }
}
