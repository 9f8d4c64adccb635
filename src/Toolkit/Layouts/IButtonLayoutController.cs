using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Layouts;

/// <summary>
/// The corners of a scene where features put their buttons: as soon as a button's controller begins and
/// <see cref="isOpen"/>, it opens its view with <see cref="ViewController"/> as parent in one of the holders.
/// </summary>
public interface IButtonLayoutController
{
    bool isOpen { get; }

    ViewController ViewController { get; }

    Transform TopLeftButtonHolder { get; }

    Transform TopCenterButtonHolder { get; }

    Transform TopRightButtonHolder { get; }

    Transform TopRightSecondButtonHolder { get; }

    Transform BottomLeftButtonHolder { get; }

    Transform BottomRightButtonHolder { get; }
}
