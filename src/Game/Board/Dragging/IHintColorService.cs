using Tervin.Engine;
using Velk.Board.Levels;

namespace Velk.Board.Dragging;

/// <summary>Lends the colour of a hint to the finger that begins to draw on it.</summary>
public interface IHintColorService
{
    /// <summary>The colour and the word of the hint that is seen on a cell, if there is one.</summary>
    bool TryGetHintColor(CellPos cell, out Color color, out string word);

    /// <summary>A drag starts on the cell; the hint steps aside until it ends.</summary>
    void ConsumeStart(CellPos cell);
}
