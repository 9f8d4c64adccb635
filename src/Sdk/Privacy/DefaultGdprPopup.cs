using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Our own question about privacy: two consents, on three pages. While the game loads it must be answered; opened later, it shows the page
/// of choices alone and may be left.
/// </summary>
public sealed class DefaultGdprPopup : Component
{
    const int ConsentPage = 0;
    const int LearnMorePage = 1;
    const int SettingsPage = 2;

    int _currentPageIndex;

    /// <summary>The consent, what it means, and the two choices one by one. All begin hidden.</summary>
    public SceneObject[] Pages { get; set; } = [];

    /// <summary>Hears whenever something has to be shown anew.</summary>
    public Action? Changed { get; set; }

    /// <summary>Whether ads may be chosen by how the player plays.</summary>
    public bool Consent1Value { get; private set; }

    /// <summary>Whether ads may be counted on this device.</summary>
    public bool Consent2Value { get; private set; }

    public bool HasConsent => Consent1Value || Consent2Value;

    /// <summary>Whether the popup can be left without an answer.</summary>
    public bool PrivacyMode { get; private set; }

    public void ToggleBoth() => SetConsent(!HasConsent, !HasConsent);

    public void Toggle1() => SetConsent(!Consent1Value, Consent2Value);

    public void Toggle2() => SetConsent(Consent1Value, !Consent2Value);

    public void LearnMore() => GoTo(LearnMorePage);

    public void OpenSettings() => GoTo(SettingsPage);

    /// <summary>Yes to everything, still to be confirmed on the first page.</summary>
    public void Support()
    {
        SetConsent(true, true);
        GoTo(ConsentPage);
    }

    /// <summary>What the switches say is the answer.</summary>
    public void Save()
    {
        if (HasConsent)
            GdprManager.ApplyConsent();
        else
            GdprManager.RevokeConsent();
    }

    public void Decline() => GdprManager.RevokeConsent();

    /// <summary>Back to the first page, or out without an answer.</summary>
    public void GoBack()
    {
        if (PrivacyMode)
            GdprManager.ClosePopup();
        else
            GoTo(ConsentPage);
    }

    protected override void OnCreated()
    {
        PrivacyMode = !DeveloperData.IsLoading;
        var isRefused = GdprManager.GetStatus() == ConsentStatus.Denied
            || (PrivacyMode && NativeConsentManager.AuthorizationStatus is AuthorizationStatus.Restricted or AuthorizationStatus.Denied);
        SetConsent(!isRefused, !isRefused);
        GoTo(PrivacyMode ? SettingsPage : ConsentPage);
        if (!PrivacyMode)
            Analytics.LogEvent("gdpr_status", [new("status", 0)]);
    }

    void SetConsent(bool first, bool second)
    {
        (Consent1Value, Consent2Value) = (first, second);
        Changed?.Invoke();
    }

    void GoTo(int page)
    {
        Pages[_currentPageIndex].Active = false;
        _currentPageIndex = page;
        Pages[page].Active = true;
    }
}
