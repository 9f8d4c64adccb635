/*
 * Adds to the common settings card a way back to the menu and, where a help center is available, a
 * support row. Build runs the shared setup first, then labels and binds the buttons that only this
 * screen has.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of a level.</summary>
public sealed class InGameSettingsViewController : BaseSettingsViewController<InGameSettingsView>
{
    [Resolve] readonly MenuNavigator _menuNavigator = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    protected override string ScreenName => "ingame_settings";

    protected override void Build()
    {
        base.Build();
        if (HelpCenter.IsAvailable)
        {
            // Adding the row also makes the card higher and moves the home button down; without it
            // the template's layout stays.
            var support = view.AddSupportRow(SupportRow.Icon);
            support.Object.GetInChildren<Label>()!.SetLocalized(SupportRow.TextKey);
            SupportRow.Wait(support);
            // The level is read at the click, not when the card is built.
            _clicks.Bind(support, () => SupportRow.Open(_progress.CurrentLevel));
        }
        view.HomeButton.Get<Caption>()!.Label.SetLocalized("HomeText");
        _clicks.Bind(view.HomeButton, () =>
        {
            Close();
            _menuNavigator.ReturnToMenu();
        });
    }
}
