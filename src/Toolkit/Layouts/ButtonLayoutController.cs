/*
 * Opens a full-screen layout of buttons at initialization and passes its holders on, so that
 * features can place their buttons through the interface without knowing the view. The holder
 * properties store nothing themselves: each reads from the view when asked, and so depends on the
 * screen having been opened.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Layouts;

/// <summary>Opens a scene's screen of buttons and offers its places to the features.</summary>
public abstract class ButtonLayoutController : SceneLayoutController<FullscreenButtonLayout>, IInitializable, IFullscreenButtonLayoutController
{
    public ViewController ViewController => this;

    public Transform TopLeftButtonHolder => view.TopLeftButtonHolder;

    public Transform TopCenterButtonHolder => view.TopCenterButtonHolder;

    public Transform TopRightButtonHolder => view.TopRightButtonHolder;

    public Transform TopRightSecondButtonHolder => view.TopRightSecondButtonHolder;

    public Transform BottomLeftButtonHolder => view.BottomLeftButtonHolder;

    public Transform BottomRightButtonHolder => view.BottomRightButtonHolder;

    public Transform HeaderHolder => view.HeaderHolder;

    public Transform CenterHolder => view.CenterHolder;

    public Transform PrimaryButtonHolder => view.PrimaryButtonHolder;

    public Transform SecondaryButtonHolder => view.SecondaryButtonHolder;

    public Transform RightButtonListHolder => view.RightButtonListHolder;

    public Transform LeftButtonListHolder => view.LeftButtonListHolder;

    protected override bool hasSafeArea => true;

    /// <summary>
    /// A derived class that overrides this must call it or open the screen itself, or the holders
    /// have no view to read from.
    /// </summary>
    public virtual void Initialize() => Open(forceOpen: true, queuePriority: 0);
}
