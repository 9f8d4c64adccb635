using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Popups;

/// <summary>
/// Lets every feature open a notice. They have a canvas and a queue of their own, since they must open over whatever they
/// are about, also while that is open.
/// </summary>
public sealed class InfoPopupInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterViewer<GenericUIInstaller>("InfoPopupContext", DrawingOrders.Info)
            .Expose<SimplePopupController>()
            .Expose<TitledPopupController>()
            .Expose<VisualPopupController>()
            .Expose<NoConnectionPopupController>();
        context.Register<VideoNotice>().FromNew();
    }

    sealed class GenericUIInstaller : Installer
    {
        public override void Install(Context context)
        {
            context.Register<SimplePopupController>().FromNew();
            context.Register<TitledPopupController>().FromNew();
            context.Register<VisualPopupController>().FromNew();
            context.Register<NoConnectionPopupController>().FromNew();
            context.RegisterFactory(InfoPopupTemplates.Simple).To<IViewSource<SimplePopup>>();
            context.RegisterFactory(InfoPopupTemplates.Titled).To<IViewSource<TitledPopup>>();
            context.RegisterFactory(InfoPopupTemplates.Visual).To<IViewSource<VisualPopup>>();
            context.RegisterFactory(InfoPopupTemplates.NoConnection).To<IViewSource<NoConnectionPopup>>();
        }
    }
}
