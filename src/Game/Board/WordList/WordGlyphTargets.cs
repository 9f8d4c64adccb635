using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Velk.Board.WordList;

/// <summary>Tells where each letter of a text stands in the world, so that letters can fly there or leave from it.</summary>
public static class WordGlyphTargets
{
    const char Lam = '\u0644';

    /// <param name="text">The label, which may show the word covered at the moment.</param>
    /// <param name="plainWord">The word as it is written; its spaces have no place.</param>
    /// <param name="worldPositions">The middle of each letter.</param>
    /// <param name="targetWorldFontSize">The size of the letters in the world.</param>
    public static bool TryGet(Label? text, string? plainWord, out IReadOnlyList<Vector2> worldPositions, out float targetWorldFontSize)
    {
        (worldPositions, targetWorldFontSize) = ([], 0);
        if (!text.Exists() || string.IsNullOrEmpty(plainWord))
            return false;

        var layout = new TextLayout();
        layout.Set(LabelLocalizationExtensions.Shape(plainWord), text.Style, text.Transform.Rect);
        var positions = new List<Vector2>();
        var glyph = 0;
        for (var i = 0; i < plainWord.Length; i++)
        {
            if (glyph >= layout.Count)
                return false;
            if (plainWord[i] != ' ')
                positions.Add(text.Transform.ToWorld(layout[glyph].Center));
            // Together they are one sign.
            if (!IsLigature(plainWord, i))
                glyph++;
        }
        worldPositions = positions;
        targetWorldFontSize = text.Size * text.Transform.ToWorldMatrix.M11;
        return true;
    }

    static bool IsLigature(string word, int index) =>
        word[index] == Lam && index + 1 < word.Length && word[index + 1] is '\u0622' or '\u0623' or '\u0625' or '\u0627';
}
