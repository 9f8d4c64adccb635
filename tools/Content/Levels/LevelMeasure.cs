using System.Collections.Generic;
using System.Linq;
using Velk.Board.Grid;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>What a level asks of the player.</summary>
sealed record LevelMeasure(string Language, LevelData Level, BoardChecker Checker)
{
    /// <summary>How many letters its words have on average.</summary>
    public double Length => Level.Words.Average(word => word.Length);

    /// <summary>The share of its words that are read against the line, or upwards.</summary>
    public double Backwards => Level.Words.Average(word => BoardPlan.IsBackwards(word) ? 1.0 : 0);

    /// <summary>How many words can be found by chance.</summary>
    public int OtherWords => Checker.FindOtherWords(Level).Count;

    /// <summary>The level that shares most of its words, and which share of them.</summary>
    public (int Level, double Share) Closest(IEnumerable<LevelMeasure> earlier)
    {
        var words = Level.Words.Select(word => word.Word).ToHashSet();
        return earlier.Select(other => (other.Level.LevelId, other.Level.Words.Count(word => words.Contains(word.Word)) / (double)words.Count))
            .DefaultIfEmpty().MaxBy(other => other.Item2);
    }
}
