/*
 * Gives each column's controller the layout's view controller as parent and the list holder of its
 * own side, once, during initialization.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Layouts;

/// <summary>Puts both columns of event buttons into the scene's layout.</summary>
public sealed class EventButtonHolderOpener : IInitializable
{
    [Resolve] readonly IFullscreenButtonLayoutController _fullscreenLayout = null!;
    [Resolve] readonly LeftDoubleEdgedButtonHolderController _leftHolder = null!;
    [Resolve] readonly RightDoubleEdgedButtonHolderController _rightHolder = null!;

    public void Initialize()
    {
        // Views go into the holders only while the layout is open; otherwise neither column is
        // opened here.
        if (!_fullscreenLayout.isOpen)
            return;
        _leftHolder.Open(_fullscreenLayout.ViewController, _fullscreenLayout.LeftButtonListHolder);
        _rightHolder.Open(_fullscreenLayout.ViewController, _fullscreenLayout.RightButtonListHolder);
    }
}
