using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of a level.</summary>
public sealed class InGameSettingsViewController : BaseSettingsViewController<InGameSettingsView>
{
    [Resolve] readonly MenuNavigator _menuNavigator = null!;

    protected override string ScreenName => "ingame_settings";

    protected override void Build()
    {
        base.Build();
        view.HomeButton.Get<Caption>()!.Label.SetLocalized("HomeText");
        _clicks.Bind(view.HomeButton, () =>
        {
            Close();
            _menuNavigator.ReturnToMenu();
        });
    }
}
