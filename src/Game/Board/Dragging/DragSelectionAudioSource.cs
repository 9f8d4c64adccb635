using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.Audio;

namespace Velk.Board.Dragging;

/// <summary>The steps of the scale that a word climbs while it is drawn.</summary>
public enum DragSelectionAudioKey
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
}

/// <summary>What drawing sounds like.</summary>
public sealed class DragSelectionAudioSource() : BaseAudioSource<DragSelectionAudioKey>(Letters())
{
    const int LetterCount = 12;
    const float Spacing = 0.04f;
    const int MostWaiting = 10;

    public void PlayLetter(int letterCount)
    {
        if (letterCount > 0 && TryGetData((DragSelectionAudioKey)((letterCount - 1) % LetterCount), out var data))
            Player?.PlayQueuedSfx(data, Spacing, MostWaiting);
    }

    /// <summary>Letters that still wait are not heard any more.</summary>
    public void ReleaseLetters() => Player?.ClearQueuedSfx();

    static Dictionary<DragSelectionAudioKey, AudioData> Letters() =>
        Enumerable.Range(0, LetterCount).ToDictionary(i => (DragSelectionAudioKey)i, i => new AudioData($"sounds/board/letter-{i + 1:00}"));
}
