using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of the menu. What this game doesn't have gets no row.</summary>
public sealed class SettingsViewController : BaseSettingsViewController<SettingsView>
{
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly AccountDeletionViewController _deletion = null!;
    [Resolve] readonly SimplePopupController _notice = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;

    protected override string ScreenName => "settings";

    protected override void Build()
    {
        base.Build();
        if (_languages.AvailableLanguages.Count > 1)
            AddRow(Icons.Language, "LanguageText", OpenLanguages);
        AddRow(Icons.Cart, "RestorePurchasesText", RestorePurchases);
        AddRow(Icons.AccountOff, "DeleteAccountButton", AskDeletion);
        if (LegalLinks.Exist)
        {
            view.AddSmallPrint(
                (Localization.GetText("PrivacyPolicyLinkText"), PrivacyManager.ReopenPrivacyView),
                (Localization.GetText("TermsOfUseText"), LegalLinks.OpenTermsOfUse));
        }
    }

    void AddRow(string icon, string textKey, Action action)
    {
        var row = view.AddRow(icon);
        row.Object.GetInChildren<Label>()!.SetLocalized(textKey);
        _clicks.Bind(row, action);
    }

    void RestorePurchases() => Purchaser.RestorePurchases(result =>
    {
        if (result == RestorePurchasesResult.NoConnection)
            _noConnection.Open(new SimplePopupModel());
        else
            _notice.Open(new SimplePopupModel(Localization.GetText(
                result == RestorePurchasesResult.Succeeded ? "PurchasesRestoredText" : "NothingToRestoreText")));
    });

    // Each waits until the settings have gone.
    void AskDeletion()
    {
        Close();
        _deletion.Open(forceOpen: false, queuePriority: 0);
    }

    void OpenLanguages()
    {
        Close();
        this.SendEvent(new LanguageSelectionOpenCommand(LanguageSelectionMode.FromSettings));
    }
}
