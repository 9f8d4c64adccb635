using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;

namespace Tervin.Trellan.Settings;

/// <summary>Puts the gear into the scene's layout; it asks for whichever settings the scene has.</summary>
public sealed class SettingsMenuButtonViewController : ViewController<SettingsMenuButtonView>, IInitializable
{
    [Resolve] readonly IButtonLayoutController _layout = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;
    [Resolve] readonly UIHapticSource _uiHaptic = null!;
    [Resolve(throwIfNotFound: false)] readonly InteractionManager? _interactionMgr;

    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    public void Initialize()
    {
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopRightButtonHolder);
    }

    protected override void Build() => view.Button.ButtonClickEvent += () =>
    {
        _uiAudio.PlayClick();
        _uiHaptic.PlayClick();
        if (_interactionMgr?.IsBlocked(InteractionGroup.UI) != true)
            this.SendEvent(new SettingsOpenCommand());
    };
}
