using System.Collections.Generic;

namespace Velk.Board.Session;

/// <summary>How far the level has been played.</summary>
public interface ILevelSessionSummary
{
    int FoundWordsCount { get; }

    bool WonWithoutHints { get; }

    int TotalWordCount { get; }

    int LongestWordLength { get; }

    IReadOnlyList<string> BonusWords { get; }

    /// <summary>Forgets what was found; the level is over.</summary>
    void Clear();
}
