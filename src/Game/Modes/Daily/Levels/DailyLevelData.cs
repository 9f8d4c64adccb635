using System.Collections.Generic;
using System.Collections.ObjectModel;
using Velk.Board.Levels;

namespace Velk.Modes.Daily;

/// <summary>The level of one day: a quote some of whose words are hidden on the board.</summary>
public sealed class DailyLevelData(
    int levelId, int width, int height, string? categoryName, IList<WordPlacement> words, string? quote, IList<int> hiddenWordIndices)
    : LevelData(sectionId: 0, setId: 0, levelId, width, height, categoryName, categoryType: 0, words)
{
    public string? Quote { get; } = quote;

    /// <summary>Which words of the quote are hidden, counted from 0 between its spaces.</summary>
    public IReadOnlyList<int> HiddenWordIndices { get; } = new ReadOnlyCollection<int>(hiddenWordIndices);

    /// <summary>The quote split at every space, so that places can be counted.</summary>
    internal string[] QuoteTokens => (Quote ?? "").Split(' ');
}
