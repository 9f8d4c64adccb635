using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Envelope;

/// <summary>What is stored by the parts that all our games share, from the engine up to here.</summary>
public static class SharedKeys
{
    public static readonly StoredKeys Record = new()
    {
        Travelling =
        [
            // Possessions, also those that still fly towards their counter, and the marks of what was given.
            "FinalInventory.*", "ImmediateInventory.*", "Granted.*", "IAP/*", "FTUE/HasReceivedStarterCoins", "Online.UsedGiftCodes",
            "QZL.TempNoAds.Pending", "QZL.TmpPro.Pending",
            "UserProgress_*/Stage", "UserProgress_*/MoveHistory",
            "UserStats/*", "UserStatsSnapshots/*", "UserStatsDaily/*",
            "PeriodLockedConfig/*", "Tutorial/*", "GameUtils/*", "System/LastPlace",
        ],
        Combined =
        [
            KeyComparisonInfo.Higher("UserProgress_*/Level", "UserProgress_*/Stage", "UserProgress_*/MoveHistory"),
            KeyComparisonInfo.Higher("QZL.NoAds"),
            KeyComparisonInfo.Higher("QZL.Pro"),
        ],
        Staying =
        [
            // This computer and what runs on it.
            "Engine.Window", "Notices.Permission", "Online.InstallationId", "Online.PushToken", "Online.SocialUser", "GameVersion", "QZL.Version.*",
            "QZL.ScreenResolution", "QZL.InstallSource", "QZL.QuickActions", "QZL.GeoLocationRefresh", "QZL.LatestConfidentGeoLocation*",
            "QZL.RemoteConfig.LastFetched", "QZL.LastSuccessfulFetchVersion", "QZL.TervinID", "QZL.TervinIDVerified", "QZL.FBID", "QZL.Together",
            "QZL.AndroidSignInTryCount", "QZL.AssetBundle/*",
            // What the player chose for it.
            "Settings/*", "LanguageSelection/*", "QZL.Localization.Language", "QZL.VibrationStatus",
            // Consent.
            "IAB*", "QXP.GDPRStatus", "QZL.TCF.ShowCount", "QZL.Privacy.InfoPopupSeen", "QZL.LastIDFA", "QZL.TrackingPopup.*",
            // The pace of ads.
            "QZL.FlowECPM.*", "QZL.FlowTime.*", "QZL.FlowFillData.*", "QZL.Dxmax.LastRevs.*", "QZL.MissedInterstitialData",
            "QZL.WatchedInterstitialData", "QZL.OstrelPromotion.*",
            // How it is used.
            "QZL.LastSessionDateTime", "QZL.KilledSessionLength", "QZL.OlderSessionDateTime", "QZL.OlderSessionLength", "QZL.AppKillDateTime",
            "QZL.DailyTimeSpent", "QZL.TotalTimeSpent", "QZL.TotalOnlineTime", "QZL.TotalOfflineTime",
            "QZL.SessionLength.*", "QZL.AvgSessionStart.*", "QZL.ActivityTickEvent",
            // What its reports are made of.
            "QZL.UserClass.*", "QZL.FirstPurchaseEligibility", "QZL.TotalMoneySpent_Eq*", "QZL.AdRevenue.*_Eq*",
            "QZL.Appsflyer.*", "QZL.SKAd*", "QZL.CountryTier.*", "QZL.Session.*", "Qzl.Session.*", "QZL.Performance.*",
            // What its store says was bought.
            "QZL.Subscriptions", "QZL.NonConsumables", "QZL.Pending.Purchases", "QZL.IAP.SessionVelocity", "IAP.PaidHere",
            // The makers' own tools.
            "QZLPD.SuperUser/*", "QZL.SuperUser.ButtonPosition", "QZL.RemoveBg.Active", "QZL.TimeTravel",
        ],
    };
}
