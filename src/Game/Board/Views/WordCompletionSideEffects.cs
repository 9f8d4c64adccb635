using Tervin.Palvo.ServiceLocator;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Session;

namespace Velk.Board.Views;

/// <summary>Finds a word for the player, with all that is seen and heard when a finger finds it.</summary>
public sealed class WordCompletionSideEffects
{
    [Resolve] readonly BoardViewController _boardVC = null!;
    [Resolve] readonly HighlightView.Pool _highlightPool = null!;
    [Resolve] readonly HighlightColorRotator _rotator = null!;
    [Resolve] readonly WordAudioSource _audio = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;

    /// <param name="placement">The word.</param>
    /// <param name="colorIndex">The colour of its hints; -1 for the next free one.</param>
    public void EmitWordFound(WordPlacement placement, int colorIndex)
    {
        if (_boardVC.View is not { } board)
            return;
        if (colorIndex < 0 || colorIndex >= _rotator.PaletteCount)
            colorIndex = _rotator.GetNext().Index;
        _rotator.MarkUsed(colorIndex);

        var run = _mapper.RunOf(placement);
        var capsule = _highlightPool.Spawn(board.FoundOverlay);
        capsule.SetColor(_rotator.PeekAt(colorIndex), colorIndex);
        _boardVC.ShowFound(placement, capsule, run);
        _audio.PlayWordFound();
        this.SendEvent(new WordFoundEvent(placement, run.StartCell, run.Direction));
    }
}
