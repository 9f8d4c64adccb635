using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Velk.Menu;

/// <summary>Opens the menu's screen. For half a second it only settles: no tap counts, and popups wait.</summary>
public sealed class FullscreenButtonLayoutController : ButtonLayoutController
{
    const float SettlingTime = 0.5f;

    [Resolve] readonly DelayViewController _delayViewController = null!;

    public override void Initialize()
    {
        base.Initialize();
        view.ClickBlocker.Active = true;
        _delayViewController.Open(new DelayViewModel(SettlingTime, () =>
        {
            if (isOpen)
                view.ClickBlocker.Active = false;
        }));
    }
}
