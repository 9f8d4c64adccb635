/*
 * Registers the layout of the end screen, its controller and the delay that blocks early taps.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Velk.LevelEnd;

/// <summary>The layout of an end screen; whatever stands in it comes after.</summary>
public class EndGameButtonsInstaller : Installer
{
    /// <summary>
    /// A subclass can put another template here, such as SpreadLayout, and keep all the other
    /// bindings.
    /// </summary>
    protected virtual Template<FullscreenButtonLayout> Layout => EndScreenTemplates.Layout;

    public override void Install(Context context)
    {
        context.Register<DelayViewController>().FromNew();
        context.Register<DelayView.Source>().FromNew().To<IViewSource<DelayView>>();
        // One controller under three types: buttons that ask for either interface reach the same
        // layout.
        context.Register<EndGameButtonLayoutController>().FromNew()
            .ToSelf().To<IButtonLayoutController>().To<IFullscreenButtonLayoutController>().NonLazy();
        context.RegisterFactory(Layout).To<IViewSource<FullscreenButtonLayout>>();
    }
}
