/*
 * Fills the settings screen from data: the fixed rows are joined with those of the active
 * features, sorted, asked whether they show, and turned into buttons whose press hands this
 * controller to the row's Open. A reminder switch may come before the rows and small print with
 * legal links after them. Restoring purchases answers through a callback, which opens one of two
 * popups.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform.Notices;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of the menu. What this game doesn't have gets no row.</summary>
public sealed class SettingsViewController : BaseSettingsViewController<SettingsView>
{
    /// <summary>What every game has. Features add theirs.</summary>
    static readonly SettingsRow[] Rows =
    [
        new(0, Icons.Language, "LanguageText", static settings => settings.SendEvent(new LanguageSelectionOpenCommand(LanguageSelectionMode.FromSettings)))
        {
            // One language leaves nothing to choose, so the row needs at least two.
            IsShown = static settings => settings._languages.AvailableLanguages.Count > 1,
        },
        new(100, Icons.Cart, "RestorePurchasesText", static settings => settings.RestorePurchases()) { ClosesSettings = false },
        Support(Icons.Mail, "SupportText"),
        Support(Icons.Signpost, "HelpText"),
        new(1000, Icons.AccountOff, "DeleteAccountButton", static settings => settings._deletion.Open(forceOpen: true, queuePriority: 0)) { ClosesSettings = false },
    ];

    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly AccountDeletionViewController _deletion = null!;
    [Resolve] readonly SimplePopupController _notice = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;

    protected override string ScreenName => "settings";

    protected override void Build()
    {
        base.Build();
        // The view stacks what it gets in the order of the calls, so the switch has to be added
        // before the rows to stand above them.
        if (NoticeCenter.HasChoice)
            AddReminderSwitch();
        var features = ActiveGameConfig.Instance.RuntimeConfig.ActiveFeatures;
        // The sort is stable: rows with the same Order stay as they were joined, fixed ones before
        // those of features. A feature's row with Order 50 lands between the language at 0 and the
        // purchases at 100.
        foreach (var row in Rows.Concat(features.SelectMany(static feature => feature.SettingsRows)).OrderBy(static row => row.Order))
        {
            // A row that isn't shown leaves no gap, because the view counts just the rows it was
            // given.
            if (row.IsShown(this))
                AddRow(row);
        }
        // Whoever has answered a question about privacy can change the answer here.
        List<(string, Action)> links = [];
        // The label depends on whether there are legal links; the press reopens the privacy view
        // in both cases.
        if (PrivacyManager.HasPrivacyView)
            links.Add((Localization.GetText(LegalLinks.Exist ? "PrivacyPolicyLinkText" : "PrivacyText"), ReopenPrivacyView));
        if (LegalLinks.Exist)
            links.Add((Localization.GetText("TermsOfUseText"), LegalLinks.OpenTermsOfUse));
        // Even an empty list would make the view reserve the height of the small print, so the
        // call is left out without links.
        if (links.Count > 0)
            view.AddSmallPrint([.. links]);
    }

    /// <summary>
    /// Both support rows are in the list, but at most one shows: its key must equal the one
    /// SupportRow gives now. With a mail reader that is "SupportText", and the "HelpText" row drops
    /// out.
    /// </summary>
    static SettingsRow Support(string icon, string textKey) =>
        new(900, icon, textKey, static settings => SupportRow.Open(settings._progress.CurrentLevel))
        {
            IsShown = _ => HelpCenter.IsAvailable && SupportRow.TextKey == textKey,
            Prepare = SupportRow.Wait,
            ClosesSettings = false,
        };

    void AddRow(SettingsRow row)
    {
        var button = view.AddRow(row.Icon);
        row.Prepare?.Invoke(button);
        button.Object.GetInChildren<Label>()!.SetLocalized(row.TextKey);
        _clicks.Bind(button, () =>
        {
            if (row.ClosesSettings)
                Close();
            row.Open(this);
        });
    }

    void AddReminderSwitch()
    {
        var toggle = view.AddSwitch(Icons.Clock);
        toggle.Label.SetLocalized("reminders.switch");
        // Build sets the toggle without notifying, so opening the settings neither plays a click
        // nor writes the permission. Every value other than Allowed shows as off; a change by the
        // player stores Allowed or Denied.
        toggle.Build(
            isOn =>
            {
                _clicks.Play();
                NoticeCenter.Permission = isOn ? NoticePermission.Allowed : NoticePermission.Denied;
            },
            static () => NoticeCenter.Permission == NoticePermission.Allowed);
    }

    void ReopenPrivacyView() => PrivacyManager.ReopenPrivacyView(whenMissing: () => _noConnection.Open(new SimplePopupModel()));

    /// <summary>
    /// A result that is neither NoConnection nor Succeeded is told as nothing to restore, and so
    /// would be one added later.
    /// </summary>
    void RestorePurchases() => Purchaser.RestorePurchases(result =>
    {
        if (result == RestorePurchasesResult.NoConnection)
            _noConnection.Open(new SimplePopupModel());
        else
            _notice.Open(new SimplePopupModel(Localization.GetText(
                result == RestorePurchasesResult.Succeeded ? "PurchasesRestoredText" : "NothingToRestoreText")));
    });
}
