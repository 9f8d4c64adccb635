/*
 * Opens the home button in the top right holder of the full-screen button layout and binds its
 * click to the return to the menu.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;

namespace Velk.LevelEnd;

/// <summary>Leads from the end screen back to the menu.</summary>
public sealed class HomeButtonViewController : ViewController<HomeButtonView>, IInitializable
{
    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly MenuNavigator _menuNavigator = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public void Initialize()
    {
        // Asked only once, so the layout has to be open before this runs.
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopRightButtonHolder);
    }

    protected override void Build() => _clicks.Bind(view.Button, _menuNavigator.ReturnToMenu);
}
