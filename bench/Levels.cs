/*
 * Times opening level 1 once, opening the last level with its loaded files dropped, and filling a
 * large board, then turns the last two medians into an exit code. Run starts a headless host
 * before anything else, as the resources are read while it is up. CountLevels finds the last
 * level's number, and Measure repeats, times and prints each piece of work.
 */
using System;
using System.Diagnostics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Bench;

/// <summary>Measures the way of the very last level from its file to a finished board, and the filling of a large board.</summary>
static class Levels
{
    const double LongestOpening = 20;
    const double LongestFilling = 5;

    public static int Run(string[] arguments)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { ContentFolder = arguments.Length > 0 ? arguments[0] : null });
        // The game has read its alphabets, and so woken its JSON reader, before any level.
        new AlphabetService().Load();
        Measure("the first level opened in a fresh process", rounds: 1, () => Open(1));
        var (levels, sections) = CountLevels();
        var opening = Measure($"the last of {levels} levels opened from disk, with its dictionary", rounds: 100, () => OpenAnew(levels));

        void OpenAnew(int number)
        {
            // CountLevels has read every section and each round loads files again, so all of them
            // go, along with both dictionaries; otherwise later rounds would time memory instead
            // of files.
            for (var section = 1; section <= sections; section++)
                Resources.Unload<string>($"LevelData/english/section_{section}");
            Resources.Unload<byte[]>("Dictionaries/EN");
            Resources.Unload<byte[]>("RestrictedDictionaries/EN");
            Open(number);
        }

        var dictionary = new DictionaryService();
        var builder = new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider().WithServices(dictionary));
        // Positions are column, then row, from 0: HARBOUR runs down column 11 from row 2 to row 8.
        // No two words share a cell, so they take 37 of 144 and leave 107 to fill.
        var large = new LevelData(1, 1, 1, 12, 12, "", 0,
        [
            new("LIGHTHOUSE", 0, 0, WordDirection.SE, false),
            new("HARBOUR", 11, 2, WordDirection.S, false),
            new("ANCHOR", 1, 11, WordDirection.E, false),
            new("COMPASS", 0, 3, WordDirection.S, false),
            new("MOORING", 4, 1, WordDirection.E, false),
        ]);
        var filling = Measure("a board of 12 x 12 filled", rounds: 300, () => builder.Build(large));
        // The first level's time is printed but not judged.
        return opening < LongestOpening && filling < LongestFilling ? 0 : 1;
    }

    static void Open(int number) =>
        new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider().WithServices(new DictionaryService()))
            .Build(new LevelDataLoader().GetLevel(number));

    static (int Levels, int Sections) CountLevels()
    {
        // Sections count from 1 without gaps, as the first number that has no text ends the loop:
        // with sections 1 to 3, the look-up of 4 stops it.
        var (levels, sections) = (0, 0);
        while (Resources.Text($"LevelData/english/section_{sections + 1}") is { } text)
            levels += LevelDataParser.Parse(text, ++sections).Count;
        return (levels, sections);
    }

    /// <summary>The median, in milliseconds.</summary>
    static double Measure(string name, int rounds, Action work)
    {
        var times = new double[rounds];
        for (var round = 0; round < rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            times[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // After sorting, the median stands at rounds / 2: index 50 of 100 rounds, index 0 of a
        // single one.
        Array.Sort(times);
        Console.WriteLine($"{name}: {times[rounds / 2]:F2} ms");
        return times[rounds / 2];
    }
}
