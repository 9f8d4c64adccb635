using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.Preview;

/// <summary>Lets letters fly off from the preview.</summary>
public interface IPreviewFlightSource
{
    /// <summary>The label, the middle of each of its letters in the world, and their size there.</summary>
    bool TryGetLetterSources([NotNullWhen(true)] out Label? template, out IReadOnlyList<Vector2> centers, out float worldFontSize);

    /// <summary>The letters are on their way; the preview is empty unless a new word has been begun since.</summary>
    void OnLettersDeparted();
}
