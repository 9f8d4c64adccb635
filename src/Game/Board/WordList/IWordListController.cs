using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.WordList;

/// <summary>The words to find, as others see them.</summary>
public interface IWordListController
{
    /// <summary>Colours a word that a hint belongs to; a found one keeps its own colour.</summary>
    void TintWord(string word, Color color);

    /// <summary>Draws the eye to a word for a moment.</summary>
    void SwellWord(string word);

    /// <summary>The colour of the line through a word that is found: that of its capsule.</summary>
    void SetFoundColor(string word, Color color);

    /// <summary>The room that the list takes; 0 while there is none.</summary>
    float ContentHeight { get; }

    /// <summary>How far the top of the place's landmark looks out above the foot of the list: to just below the last words.</summary>
    float CrownDepth => 16;

    Group? ViewCanvasGroup { get; }

    /// <summary>Where the letters of a word stand in the world, and how large they are there.</summary>
    bool TryGetLetterTargets(string word, out IReadOnlyList<Vector2> worldPositions, out float targetWorldFontSize);
}
