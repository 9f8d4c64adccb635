/*
 * Turns each month's file of sayings into one JSON file of daily boards for each language. Plan
 * skips months without a file; Month reads the lines in order, and Level lays the marked words of
 * each on a square board. The position among the sayings decides the date, and the date gives both
 * the id and the seed of the board. Faults of all lines are gathered before they are thrown.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Tervin.Quassel.Tools;
using Velk.Modes.Daily;

namespace Velk.Content.Levels;

/// <summary>Makes a board for the saying of every day.</summary>
public sealed class SayingStep : IContentStep
{
    /// <summary>With 29 February in it. Years without that day read the same files.</summary>
    const int LeapYear = 2028;

    const int AllDirections = 8;

    /// <summary>How much larger a board is than its words.</summary>
    const double Room = 1.7;

    public IEnumerable<Product> Plan(ContentSource source)
    {
        foreach (var language in Language.All(source))
        {
            for (var first = new DateTime(LeapYear, 1, 1); first.Year == LeapYear; first = first.AddMonths(1))
            {
                // The month is copied because the lambda may run after the loop has moved on, and
                // a for loop has one variable for all its turns.
                var (month, name) = (first, first.ToString("MMMM", CultureInfo.InvariantCulture).ToLowerInvariant());
                if (source.Files($"sayings/{language.Key}", name + ".txt") is not [var file])
                    continue;
                yield return new(
                    $"DailyLevelData/{language.Key}/{name}_0.json", [file, .. language.Files], () => Month(file, month, language));
            }
        }
    }

    static byte[] Month(SourceFile file, DateTime first, Language language)
    {
        var faults = new List<Fault>();
        var levels = new List<DailyLevelDto>();
        // Notes and empty lines are already left out, so the index counts sayings and not lines of
        // the file.
        foreach (var (i, line) in TextLines.Read(file).Index())
        {
            try
            {
                // A saying too many would get a date in the next month; the count below refuses
                // such a file.
                levels.Add(Level(Saying.Read(line, i + 1, language), first.AddDays(i), line, language));
            }
            catch (ContentException exception)
            {
                faults.AddRange(exception.Faults);
            }
        }
        var days = DateTime.DaysInMonth(first.Year, first.Month);
        // Only counted when all lines were sound, as a line with a fault is missing from the
        // levels and would make the number wrong.
        if (faults.Count == 0 && levels.Count != days)
            faults.Add(file.Fault(1, 1, $"the month has {days} days, but {levels.Count} sayings."));
        ContentException.ThrowIfAny(faults);
        return Encoding.UTF8.GetBytes(QuasselJson.Serialize(levels.ToArray()));
    }

    static DailyLevelDto Level(Saying saying, DateTime date, TextLine line, Language language)
    {
        // Words of 5, 4 and 6 letters need 15 * 1.7 = 25.5 cells; the root is about 5.05, so the
        // side is 6. With 9, 3 and 3 letters the sum is the same, but the longest word makes the
        // side 9.
        var cells = saying.Words.Sum(word => word.Length) * Room;
        var side = Math.Max(saying.Words.Max(word => word.Length), (int)Math.Ceiling(Math.Sqrt(cells)));
        var plan = new BoardPlan(side, side, saying.Words.Count, AllDirections, AverageLength: 0);
        // The day of the year as seed ties the board to its date and not to the other sayings: 29
        // February is 60 and 1 March is 61.
        var words = BoardMaker.Make(plan, saying.Words, language, new(date.DayOfYear))
            ?? throw new ContentException(line.Fault("these words don't go together on a board; mark other ones."));
        return new()
        {
            Id = date.DayOfYear.ToString(CultureInfo.InvariantCulture),
            WordsRaw = LevelTokens.Write(words, marksBestWord: false),
            Size = LevelTokens.Size(plan),
            Category = saying.Voice,
            Quote = saying.Text,
            HiddenIndices = [.. saying.Places],
        };
    }
}
