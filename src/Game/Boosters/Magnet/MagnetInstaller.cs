/*
 * Registers the magnet's parts for a level: sounds, reach, payment, effects, the bridge to the
 * session, the button, and pools for the button, the overlay and the flying letters.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Boosters;

/// <summary>The magnet in a level. Installed after the board, from which it takes letters again.</summary>
public sealed class MagnetInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<MagnetAudioSource>().FromNew();
        // The payment, the bridge and the button all take their count from here, so what is
        // checked is also what is taken.
        context.Register<MagnetReach>().FromNew();
        context.Register<MagnetCommandHandler>().FromNew().NonLazy();
        context.Register<MagnetSideEffects>().FromNew().NonLazy();
        context.Register<MagnetControllerBridge>().FromNew().NonLazy();
        // Bound to the anchor as well, through which the lesson finds the button.
        context.Register<MagnetViewController>().FromNew().To<IMagnetButtonAnchor>().ToSelf().NonLazy();
        context.RegisterPool<MagnetView, MagnetView.Pool>(MagnetTemplates.Button).To<IViewSource<MagnetView>>();
        context.RegisterPool<MagnetOverlayView, MagnetOverlayView.Pool>(MagnetTemplates.Overlay);
        context.RegisterPool<FlyingLetterView, FlyingLetterView.Pool>(MagnetTemplates.FlyingLetter);
        context.Register<MagnetAdmin>().FromNew().NonLazy();
    }
}
