/*
 * Registers each column's controller under its own type and its interface, so that it can be
 * resolved by either. Both columns get their view from one shared factory, while the event buttons
 * come from a pool and can be reused.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Layouts;

/// <summary>Binds the two columns of event buttons; behind the layout that they stand in.</summary>
public sealed class DoubleEdgedButtonHolderInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<LeftDoubleEdgedButtonHolderController>().FromNew().ToSelf().To<ILeftDoubleEdgedButtonHolder>().NonLazy();
        context.Register<RightDoubleEdgedButtonHolderController>().FromNew().ToSelf().To<IRightDoubleEdgedButtonHolder>().NonLazy();
        context.RegisterFactory(DoubleEdgedButtonHolder.Template).To<IViewSource<DoubleEdgedButtonHolder>>();
        context.RegisterPool(EventButtonView.Template).To<IViewSource<EventButtonView>>();
        context.Register<EventButtonHolderOpener>().FromNew().NonLazy();
    }
}
