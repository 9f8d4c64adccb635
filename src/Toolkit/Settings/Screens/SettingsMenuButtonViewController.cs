/*
 * Puts the gear into the top right holder of the button layout once initialized, provided that
 * layout is open, and turns a press into a SettingsOpenCommand.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;

namespace Tervin.Trellan.Settings;

/// <summary>Puts the gear into the scene's layout; it asks for whichever settings the scene has.</summary>
public sealed class SettingsMenuButtonViewController : ViewController<SettingsMenuButtonView>, IInitializable
{
    [Resolve] readonly IButtonLayoutController _layout = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve(throwIfNotFound: false)] readonly InteractionManager? _interactionMgr;

    public void Initialize()
    {
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopRightButtonHolder);
    }

    protected override void Build() => _clicks.Bind(view.Button, () =>
    {
        // Without a manager the comparison is null against true, so the press goes through; a
        // blocked UI group swallows it.
        if (_interactionMgr?.IsBlocked(InteractionGroup.UI) != true)
            this.SendEvent(new SettingsOpenCommand());
    });
}
