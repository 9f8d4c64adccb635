using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks for consent with a popup of our own where the industry's form is not used.</summary>
public static class GdprManager
{
    const string GDPR_STATUS_KEY = "QXP.GDPRStatus";
    const int CountryTimeLimit = 4;

    // Ad networks look for the answer under this name. The letters: version, told, sale refused, covered by the industry's agreement.
    const string CCPA_STRING_KEY = "IABUSPrivacy_String";
    const string Allowed = "1YNN";
    const string Refused = "1NYN";

    static BaseGdprManager? _instance;
    static LocationData _locationData;
    static Action<bool>? _followers;

    static GdprManager() => App.Ended += static () =>
    {
        _instance = null;
        _locationData = default;
        _followers = null;
        PrivacyPanel = null;
    };

    /// <summary>The open popup.</summary>
    internal static SceneObject? PrivacyPanel { get; set; }

    static BaseGdprManager Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseGdprManager>();

    public static ConsentStatus GetStatus() => (ConsentStatus)Preferences.GetInt(GDPR_STATUS_KEY);

    /// <summary>Whether the player has said yes or no.</summary>
    public static bool HasBeenShownBefore() => GetStatus() is ConsentStatus.Denied or ConsentStatus.Consented;

    public static Routine AskConsentAsync(bool forced) => CoroutineManager.Invoke(AskConsentIEnumerator(forced));

    public static void ApplyConsent() => Answer(ConsentStatus.Consented, Allowed, "applied");

    public static void RevokeConsent() => Answer(ConsentStatus.Denied, Refused, "revoked");

    /// <summary>Tells whether partners may use what they learn: at once, and whenever the player thinks otherwise.</summary>
    internal static void FollowConsent(Action<bool> follower)
    {
        follower(GetStatus() != ConsentStatus.Denied);
        _followers += follower;
    }

    /// <summary>Ends the question, with or without an answer.</summary>
    internal static void ClosePopup() => Instance.ClosePopup();

    internal static void SetStatus(ConsentStatus status) => Preferences.Set(GDPR_STATUS_KEY, (int)status);

    internal static void Init() => GeoLocation.RequestCountryCodeAsync(static location => _locationData = location, CountryTimeLimit);

    internal static bool LoaderHoldRequired() =>
        GeoLocation.IsRequesting && (!GeoLocation.IsConfident() || (ConsentShouldBeRequested() && !GeoLocation.IsFresh()));

    /// <summary>Asks if an answer is needed, or in any case when the player wants to change it.</summary>
    internal static IEnumerator AskConsentIEnumerator(bool forced)
    {
        if (!forced && !ConsentShouldBeRequested())
            yield break;
        Instance.OpenPopup();
        // Every answer closes it, and so does leaving it without one.
        while (PrivacyPanel.Exists())
            yield return null;
    }

    static bool ConsentShouldBeRequested()
    {
        Log.InfoSilent(Tag.ADS, "User region is " + _locationData.CountryCode);
        if (Instance.IsGDPRApplicable(_locationData))
            return GetStatus() is not (ConsentStatus.Consented or ConsentStatus.TCFHandled);
        Log.InfoSilent(Tag.ADS, "GDPR is not applicable");
        return false;
    }

    static void Answer(ConsentStatus status, string usPrivacy, string what)
    {
        SetStatus(status);
        Preferences.Set(CCPA_STRING_KEY, usPrivacy);
        Log.Info(Tag.ADS, "CCPA consent " + what);
        _followers.SafeInvoke(status != ConsentStatus.Denied);
        ClosePopup();
    }
}
