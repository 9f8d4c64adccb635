/*
 * Registers the services of the board and the sources of its views. A revealed cell goes from
 * RevealedCellRegistry to WordCompletionWatcher, on to WordCompletionSideEffects and from there to
 * BoardViewController, which lays the capsule on the board. The views are built from
 * BoardTemplates.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;

namespace Velk.Board.Views;

/// <summary>The board with all that marks letters on it.</summary>
public sealed class BoardInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<WordAudioSource>().FromNew();
        context.Register<BoardResizer>().FromNew().NonLazy();
        context.Register<BoardBuilder>().FromNew().NonLazy();
        context.Register<HighlightColorRotator>().FromNew().NonLazy();
        context.Register<RevealedCellRegistry>().FromNew().NonLazy();
        context.Register<WordCompletionSideEffects>().FromNew().NonLazy();
        context.Register<WordCompletionWatcher>().FromNew().NonLazy();
        context.Register<BoardViewController>().FromNew().NonLazy();
        context.Register<PlacementCellMapper>().FromNew().NonLazy();
        context.RegisterFactory<BoardView, BoardView.Factory>(BoardTemplates.Board).To<IViewSource<BoardView>>();
        // Pooled because Render gives back the letters of the last board before it spawns new
        // ones; capsules return through Vanish.
        context.RegisterPool<LetterView, LetterView.Pool>(BoardTemplates.Letter);
        context.RegisterPool<HighlightView, HighlightView.Pool>(BoardTemplates.Highlight);
    }
}
