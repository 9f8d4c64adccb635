using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Tutorials;

/// <summary>Lets the features of a scene teach. It belongs to the scene's context, so that a lesson ends with its scene.</summary>
public sealed class TutorialInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterPool(TutorialOverlayTemplate.Overlay).To<IViewSource<TutorialOverlayView>>();
        context.Register<TutorialOverlayController>().FromNew().To<ITutorialOverlay>().ToSelf().NonLazy();

        context.Register<TutorialRegistry>().FromNew().NonLazy();
        context.Register<TutorialPersistence>().FromNew().To<ITutorialPersistence>().ToSelf().NonLazy();
        context.RegisterEvent<TutorialCompletedEvent>();
        context.Register<TutorialService>().FromNew().To<ITutorialService>().ToSelf().NonLazy();
        context.Register<TutorialAdmin>().FromNew().NonLazy();

        context.RegisterFactory(TutorialHand.Template);
    }
}
