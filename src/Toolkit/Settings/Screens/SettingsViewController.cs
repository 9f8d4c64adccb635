using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of the menu. What this game doesn't have gets no row.</summary>
public sealed class SettingsViewController : BaseSettingsViewController<SettingsView>
{
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly AccountDeletionViewController _deletion = null!;

    protected override string ScreenName => "settings";

    protected override void Build()
    {
        base.Build();
        if (_languages.AvailableLanguages.Count > 1)
            AddRow(Icons.Language, "LanguageText", OpenLanguages);
        AddRow(Icons.AccountOff, "DeleteAccountButton", AskDeletion);
    }

    void AddRow(string icon, string textKey, Action action)
    {
        var row = view.AddRow(icon);
        row.Object.GetInChildren<Label>()!.SetLocalized(textKey);
        row.ButtonClickEvent += OnClick(action);
    }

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
