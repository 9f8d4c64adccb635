/*
 * Registers the sounds, pools and sky of the celebration, and the board's controller, which is
 * created at once because it follows the level's completion by itself.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

/// <summary>The celebration that all modes share, and its lanterns for whoever calls them afterwards.</summary>
public sealed class CelebrationInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<EndGameAudioSource>().FromNew();
        // Shared by both sides: the celebration adds lanterns that have arrived, and
        // EndGameGlowReceiver takes them out.
        context.Register<EndGameGlowRegistry>().FromNew();
        context.RegisterPool<EndGameGlow, EndGameGlow.Pool>(CelebrationTemplates.Glow);
        context.RegisterPool<EndGameFirework, EndGameFirework.Pool>(CelebrationTemplates.Firework);
        context.RegisterPool<HighlightFlash, HighlightFlash.Pool>(CelebrationTemplates.Flash);
        context.RegisterFactory(CelebrationTemplates.Sky).To<IViewSource<EndGameParticleView>>();
        context.Register<BoardEndGameAnimationController>().FromNew().NonLazy();
    }
}
