using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>A scene that is all buttons, such as the menu: with a head, a middle, the large button and two columns of events.</summary>
public interface IFullscreenButtonLayoutController : IButtonLayoutController
{
    Transform HeaderHolder { get; }

    Transform CenterHolder { get; }

    Transform PrimaryButtonHolder { get; }

    Transform SecondaryButtonHolder { get; }

    Transform RightButtonListHolder { get; }

    Transform LeftButtonListHolder { get; }
}
