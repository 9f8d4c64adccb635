/*
 * Registers the loading screen's controllers, their view templates and the classes that decide
 * when it ends and what follows. The layout controller is bound to IProgressBarHolder as well,
 * since it offers the bar its parent transform.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;

namespace Velk.Start;

/// <summary>Binds the loading screen and whoever decides when it ends.</summary>
public sealed class LoaderInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<LoaderUILayoutController>().FromNew().ToSelf().To<IProgressBarHolder>().NonLazy();
        context.RegisterFactory(LoaderUILayout.Template).To<IViewSource<LoaderUILayout>>();
        context.Register<ProgressBarViewController>().FromNew().NonLazy();
        context.RegisterFactory(VoyageBar.Template).To<IViewSource<ProgressBarView>>();
        // Not marked NonLazy itself; LoadProcessor asks for it as a dependency.
        context.Register<PostLoadSceneSelector>().FromNew();
        context.Register<LoadProcessor>().FromNew().NonLazy();
    }
}
