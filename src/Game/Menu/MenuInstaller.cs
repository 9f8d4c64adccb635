/*
 * Binds the menu's layout, logo, headline and play button into one context, partly through smaller
 * installers. The layout controller answers to its own type and to two interfaces, under which
 * other classes resolve it.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;

namespace Velk.Menu;

/// <summary>The menu as it is without any feature: the player's place, its name and the way on.</summary>
public sealed class MenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<FullscreenButtonLayoutController>().FromNew()
            .ToSelf().To<IButtonLayoutController>().To<IFullscreenButtonLayoutController>().NonLazy();
        context.RegisterFactory(MenuLayoutTemplate.Layout).To<IViewSource<FullscreenButtonLayout>>();
        context.Register<DelayViewController>().FromNew();
        new DoubleEdgedButtonHolderInstaller().Install(context);
        new AnimatedLogoViewInstaller().Install(context);
        // NonLazy creates it without anyone asking for it; its Initialize opens the logo or the
        // quote.
        context.Register<HeaderHeadlineCoordinator>().FromNew().NonLazy();
        new PlayButtonInstaller().Install(context);
        context.Register<NextLevelPreparer>().FromNew().NonLazy();
    }
}
