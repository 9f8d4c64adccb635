/*
 * Gives each letter of a drag, and its start, a haptic from a table that is handed to the base
 * class at construction.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.Haptics;
using Tervin.Vibrations;

namespace Velk.Board.Dragging;

public enum DragSelectionHapticKey
{
    Letter01,
    Letter02,
    Letter03,
    Letter04,
    Letter05,
    Letter06,
    Letter07,
    Letter08,
    Letter09,
    Letter10,
    Letter11,
    Letter12,
    DragStart,
}

/// <summary>What drawing feels like.</summary>
public sealed class DragSelectionHapticSource() : BaseHapticSource<DragSelectionHapticKey>(Entries())
{
    /// <summary>
    /// Must match the number of Letter keys: with 12, place 12 wraps to Letter01, and DragStart,
    /// whose value is 12, is not reached by a letter.
    /// </summary>
    const int LetterCount = 12;

    /// <param name="wordPosition">The letter's place in the word, from 0.</param>
    public void PlayLetter(int wordPosition) => Play((DragSelectionHapticKey)(wordPosition % LetterCount));

    public void PlayDragStart() => Play(DragSelectionHapticKey.DragStart);

    static Dictionary<DragSelectionHapticKey, HapticData> Entries()
    {
        var entries = Enumerable.Range(0, LetterCount).ToDictionary(i => (DragSelectionHapticKey)i, _ => new HapticData { Preset = VibrationPreset.Selection });
        // DragStart lies outside the range above, so it gets its own entry, with no preset set.
        entries[DragSelectionHapticKey.DragStart] = new HapticData();
        return entries;
    }
}
