/*
 * Runs the start of the SDK's services in four stages: splash, early, late and after privacy.
 * Sdk.AddTo hooks up the first three; the fourth is called at the end of the late stage on
 * platforms other than phones, and on phones has to be called once consent is settled. Services
 * start one after another in the order written, each through Try, which logs an exception and
 * carries on. The static state, including that of the loader hold, is reset when the program ends.
 */
using System;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Starts the SDK in stages; a service that fails to start stops none of the others.</summary>
public static partial class Initializer
{
    /// <summary>Whether this is a development build.</summary>
    public static bool IsDebug;

    /// <summary>
    /// Static fields can outlive a run within the same process. Without this reset the next run
    /// would skip the stage after privacy and never start a new loading process.
    /// </summary>
    static Initializer() => App.Ended += static () =>
    {
        IsDebug = false;
        PostPrivacySystemsInitialized = false;
        ResetLoaderHold();
    };

    internal static bool PostPrivacySystemsInitialized { get; private set; }

    internal static void SplashInitializeSystems()
    {
        IsDebug = App.IsDevelopment;
        Try(RemoteConfigManager.EarlyInit);
    }

    internal static void EarlyInitializeSystems()
    {
        Try(MainThreadDispatcher.Init);
        Try(ConnectionListener.Init);
        Try(ConnectionTracker.Init);
        Try(SuperUser.Init);
        Try(AppPauseTracker.Init);
        Try(PersistentData.Init);
        Try(SessionTracker.Init);
        Try(UserData.Init);
        Try(DateTimeAPI.Init);
        Try(Analytics.Init);
        Try(EventRate.Init);
        Try(CountryTierTracker.Init);
        Try(UserIdentification.Init);
        Try(UserDataSynchronizer.Init);
        Try(ReengagementManager.Init);
        // Without the questions about privacy the game must still begin.
        if (!Try(PrivacyManager.Init))
            StartLoadingProcess();
        Try(OrientationManager.Init);
        Try(Ads.EarlyInit);
        Try(Updater.Init);
        Try(RevenueTracker.Init);
        Try(FPSTracker.Init);
        Try(AssetBundleManager.Init);
        Try(QuickActionManager.Init);
    }

    internal static void LateInitializeSystems()
    {
        Try(OstrelPromotionManager.Init);
        Try(NativeData.InitMuteCheck);
        Try(AppsFlyer.EarlyInit);
        Try(NotificationManager.Init);
        Try(PenaltyManager.Init);
        Try(FastConversionTracker.Init);
        Try(DeeplinkManager.Init);
        Try(SessionSummarizer.Init);
        Try(UserClassification.Init);
        Try(NativeDataManager.Init);
        Try(HelpCenter.Init);
        Try(ProgressiveReportLogger.Init);

        // Phones ask for consent first.
        if (Device.Platform == DevicePlatform.Other)
            PostPrivacyInitializeSystems();
    }

    /// <summary>Starts what had to wait for the player's decision about privacy.</summary>
    internal static void PostPrivacyInitializeSystems()
    {
        // The flag is set before the first service starts, so a repeated call, even one made
        // during these starts, does nothing. A service that has failed here is therefore not tried
        // again in this run.
        if (PostPrivacySystemsInitialized)
            return;
        PostPrivacySystemsInitialized = true;
        Try(AppsFlyer.Init);
        Try(FacebookSDK.Init);
        // Nobody was asked whether a game without ads may have any.
        if (ResourceData.IsAdsAvailable())
            Try(Ads.Init);
        Try(NativeConsentBeggar.Init);
    }

    /// <summary>
    /// Returns false when the action threw, which lets a caller provide a substitute, as the early
    /// stage does for PrivacyManager.
    /// </summary>
    internal static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception)
        {
            // The names come from the delegate, so pass a method itself: for Try(Ads.Init) the log
            // names the class and Init, while a lambda would show a generated name.
            Log.Error(Tag.DATA, $"{action.Method.DeclaringType!.FullName}.{action.Method.Name} method is broken:\n{exception}");
            Analytics.LogException(exception);
            return false;
        }
    }
}
