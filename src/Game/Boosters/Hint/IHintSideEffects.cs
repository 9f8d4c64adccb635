using System.Collections.Generic;
using Tervin.Engine;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>What hints change on the board, in the list and in the saved level. Cells are those that are seen.</summary>
public interface IHintSideEffects
{
    HighlightView? SpawnHighlight(CellPos cell, Color color, int colorIndex);

    void DespawnHighlight(HighlightView view);

    void MarkLetterWhite(CellPos cell);

    void UnmarkLetterWhite(CellPos cell);

    /// <summary>A dot that was just paid for comes down like a stamp.</summary>
    void Stamp(HighlightView view);

    void TintWordInList(string word, Color color);

    /// <summary>Shows to which word a letter belongs that was just paid for.</summary>
    void SwellWordInList(string word);

    void SaveHintState(int placementIndex, string word, int colorIndex, IReadOnlyCollection<int> letters);

    void RemoveHintState(int placementIndex, string word);

    void PlayHintSound();
}
