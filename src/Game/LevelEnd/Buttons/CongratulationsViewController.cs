/*
 * Opens the header inside the end screen's layout as soon as it is initialized, and plays the
 * sound of the page with it.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Texts;

namespace Velk.LevelEnd;

/// <summary>The head of the end screen.</summary>
public sealed class CongratulationsViewController : ViewController<CongratulationsView>, IInitializable
{
    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly EndGameAudioSource _sounds = null!;

    public void Initialize()
    {
        // The header hangs in the layout's holder, so without an open layout there is neither
        // header nor sound.
        if (!_layout.isOpen)
            return;
        Open(_layout.ViewController, _layout.HeaderHolder);
        _sounds.PlayEndGamePageOpening();
    }

    protected override void Build() => view.Text.Label.SetLocalized("CongratsText");
}
