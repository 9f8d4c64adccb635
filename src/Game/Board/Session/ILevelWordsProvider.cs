using System.Collections.Generic;

namespace Velk.Board.Session;

/// <summary>The words of the level, for those who know nothing of boards.</summary>
public interface ILevelWordsProvider
{
    /// <summary>None when no level is loaded.</summary>
    IReadOnlyList<LevelWordInfo>? GetCurrentLevelWords();
}

public sealed record LevelWordInfo(string Word, bool IsBestWord);
