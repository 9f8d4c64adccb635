/*
 * Describes how the level display is built and registers its view factory and controller. Both
 * labels start empty because the controller writes their texts in Build. The controller is created
 * eagerly, as nothing here asks for it.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Board.Layouts;

public sealed class LevelDisplayInstaller : Installer
{
    static readonly Template<LevelDisplay> Display = new("LevelDisplay", static (view, ui) =>
    {
        view.LevelLabel = ui.Text("", Lettering.Label with { Size = 13 }).At(0, 10.5f);
        view.LevelText = ui.Text("", Lettering.LevelNumber).At(0, -8);
    });

    public override void Install(Context context)
    {
        context.Register<LevelDisplayController>().FromNew().NonLazy();
        context.RegisterFactory<LevelDisplay, LevelDisplay.Factory>(Display).To<IViewSource<LevelDisplay>>();
    }
}
