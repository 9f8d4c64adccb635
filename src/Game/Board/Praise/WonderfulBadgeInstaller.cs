/*
 * Registers the sound, the haptics, the controller and the view pool of the praise badge. The
 * controller is NonLazy because it has to exist, and follow found words, before anything asks for
 * it.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Board.Praise;

public sealed class WonderfulBadgeInstaller : Installer
{
    static readonly Template<WonderfulBadgeView> Badge = new("Praise", static (view, ui) =>
    {
        // The last row of letters can be drawn through it.
        view.Add<Group>().BlocksInput = false;
        // White is only a start: the controller sets the colour at each opening.
        view.Ribbon = ui.Ribbon(Color.White);
    });

    public override void Install(Context context)
    {
        context.Register<WonderfulBadgeAudioSource>().FromNew();
        context.Register<WonderfulBadgeHapticSource>().FromNew();
        context.Register<WonderfulBadgeViewController>().FromNew().NonLazy();
        context.RegisterPool<WonderfulBadgeView, WonderfulBadgeView.Pool>(Badge).To<IViewSource<WonderfulBadgeView>>();
    }
}
