/*
 * Registers what a level needs for hints: sounds, side effects, the list's tinting, the bridge to
 * the level, payment, the button with its pool, and the testers' tools.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Dragging;

namespace Velk.Boosters;

/// <summary>The hint in a level. Installed after the board, onto which saved hints are laid.</summary>
public sealed class HintInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<HintAudioSource>().FromNew();
        context.RegisterEvent<HintWordTintEvent>();
        context.Register<HintSideEffects>().FromNew().NonLazy();
        // Hears tints only once its own Initialize has run, so it stands ahead of the bridge,
        // which restores hints.
        context.Register<WordListTintingHandler>().FromNew().NonLazy();
        context.Register<HintControllerBridge>().FromNew().To<IHintColorService>().NonLazy();
        context.Register<HintCommandHandler>().FromNew().NonLazy();
        context.Register<HintViewController>().FromNew().To<IHintButtonAnchor>().ToSelf().NonLazy();
        context.RegisterPool<HintView, HintView.Pool>(HintTemplate.Button).To<IViewSource<HintView>>();
        context.Register<HintAdmin>().FromNew().NonLazy();
    }
}
