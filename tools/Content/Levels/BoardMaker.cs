using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>Finds the liveliest layout that is sound as well: every board is filled and read as the game will do it.</summary>
static class BoardMaker
{
    const int Tries = 300;
    const int Choice = 20;
    const int LeastChance = 4;

    /// <summary>The words on their places, or nothing when they don't go together.</summary>
    public static IReadOnlyList<WordPlacement>? Make(BoardPlan plan, IReadOnlyList<string> words, Language language, PCGRandom dice)
    {
        var layouts = new List<WordLayout>();
        var directions = plan.AllowedDirections(language.ReadsFromTheRight);
        directions.Shuffle(dice.NextInt(0, int.MaxValue));
        for (var i = 0; i < Tries; i++)
        {
            // Where the liveliest places block each other, chance finds a way round.
            if (WordLayout.Try(plan, words, directions, dice, LeastChance + i / 10) is { } layout && plan.Suits(layout.Placements))
                layouts.Add(layout);
            if (layouts.Count < Choice && i < Tries - 1)
                continue;
            var sound = layouts.OrderByDescending(candidate => candidate.Worth).FirstOrDefault(IsSound);
            if (sound != null)
                return sound.Placements;
            layouts.Clear();
            directions.Shuffle(dice.NextInt(0, int.MaxValue));
        }
        return null;

        bool IsSound(WordLayout layout) =>
            language.Checker.FindProblems(new(0, 0, 0, plan.Columns, plan.Rows, "", 0, [.. layout.Placements])).Count == 0;
    }
}
