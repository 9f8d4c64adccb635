using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>Lays words on an empty board: they cross where they can and run in as many directions as they may.</summary>
sealed class WordLayout
{
    const int CrossingWorth = 4;
    const int EnoughCrossings = 2;
    const int NewLineWorth = 2;
    const int RepeatedDirectionCost = 3;

    /// <summary>More than a diagonal gains by the rows and columns it opens, which would make every long word one.</summary>
    const int WishWorth = 40;

    readonly char[,] _letters;
    readonly int[,] _axes;
    readonly bool[] _columns;
    readonly bool[] _rows;
    readonly int[] _uses = new int[Enum.GetValues<WordDirection>().Length];
    readonly List<WordPlacement> _placed = [];

    WordLayout(int columns, int rows)
    {
        (_letters, _axes) = (new char[columns, rows], new int[columns, rows]);
        (_columns, _rows) = (new bool[columns], new bool[rows]);
    }

    /// <summary>How lively the layout is: crossings, different directions, and no empty corner.</summary>
    public int Worth { get; private set; }

    public IReadOnlyList<WordPlacement> Placements => _placed;

    /// <summary>A layout of all the words, or nothing when one of them found no room.</summary>
    /// <param name="directions">Those that are allowed. The longest word should run in the first, the next one in the second.</param>
    /// <param name="chance">How much the dice have to say beside what looks lively.</param>
    public static WordLayout? Try(BoardPlan plan, IReadOnlyList<string> words, List<WordDirection> directions, PCGRandom dice, int chance)
    {
        var layout = new WordLayout(plan.Columns, plan.Rows);
        var best = words.MaxBy(word => word.Length);
        foreach (var (i, word) in words.OrderByDescending(word => word.Length).Index())
        {
            if (!layout.Place(word, word == best, directions, directions[i % directions.Count], dice, chance))
                return null;
        }
        layout.Worth += layout._uses.Count(uses => uses > 0) + NewLineWorth * layout._columns.Concat(layout._rows).Count(used => used);
        return layout;
    }

    bool Place(string word, bool isBest, List<WordDirection> directions, WordDirection wished, PCGRandom dice, int chance)
    {
        var highest = int.MinValue;
        var crossings = 0;
        WordPlacement? best = null;
        foreach (var direction in directions)
        {
            for (var y = 0; y < _letters.GetLength(1); y++)
            {
                for (var x = 0; x < _letters.GetLength(0); x++)
                {
                    if (CountCrossings(word, x, y, direction) is not { } count)
                        continue;
                    var score = Math.Min(count, EnoughCrossings) * CrossingWorth
                        + CountNewLines(word.Length, x, y, direction) * NewLineWorth
                        + (direction == wished ? WishWorth - 2 * chance : 0) - _uses[(int)direction] * RepeatedDirectionCost + dice.NextInt(0, chance);
                    if (score <= highest)
                        continue;
                    (highest, crossings) = (score, count);
                    best = new(word, x, y, direction, isBest);
                }
            }
        }
        if (best == null)
            return false;
        Write(best);
        Worth += crossings;
        return true;
    }

    // Two words never share a line: the end of one would read as the beginning of the other.
    int? CountCrossings(string word, int x, int y, WordDirection direction)
    {
        var step = direction.ToVector();
        var (endX, endY) = (x + step.X * (word.Length - 1), y + step.Y * (word.Length - 1));
        if (endX < 0 || endX >= _letters.GetLength(0) || endY < 0 || endY >= _letters.GetLength(1))
            return null;
        var crossings = 0;
        foreach (var letter in word)
        {
            if (_letters[x, y] != 0)
            {
                if (_letters[x, y] != letter || (_axes[x, y] & Axis(direction)) != 0)
                    return null;
                crossings++;
            }
            x += step.X;
            y += step.Y;
        }
        return crossings;
    }

    // Rows and columns that are still empty draw words, so that the letters don't huddle in one corner.
    int CountNewLines(int length, int x, int y, WordDirection direction)
    {
        var step = direction.ToVector();
        var count = 0;
        for (var i = 0; i < length; i++)
            count += (_columns[x + i * step.X] ? 0 : Math.Abs(step.X)) + (_rows[y + i * step.Y] ? 0 : Math.Abs(step.Y));
        return count;
    }

    void Write(WordPlacement placement)
    {
        var step = placement.Direction.ToVector();
        for (var i = 0; i < placement.Word.Length; i++)
        {
            var (x, y) = (placement.X + i * step.X, placement.Y + i * step.Y);
            _letters[x, y] = placement.Word[i];
            _axes[x, y] |= Axis(placement.Direction);
            _columns[x] = _rows[y] = true;
        }
        _uses[(int)placement.Direction]++;
        _placed.Add(placement);
    }

    static int Axis(WordDirection direction) => direction switch
    {
        WordDirection.N or WordDirection.S => 1,
        WordDirection.E or WordDirection.W => 2,
        WordDirection.NE or WordDirection.SW => 4,
        _ => 8,
    };
}
