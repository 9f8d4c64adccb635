/*
 * Loads the built level files of each language listed in texts/languages, fills their boards and
 * gathers what is wrong as lines of text instead of stopping at the first problem. Check goes
 * language by language: it opens the dictionary, builds one BoardChecker on it and hands that to
 * the journey, the sayings and the bonus boards in turn. They all add to the same problem list and
 * counters, which are not reset, so an instance is meant for one call of Check. Parse and IO
 * exceptions inside Try become problems, while whatever is thrown outside it ends the run.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.Json;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General.LanguageSelection;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Words;
using Velk.Modes.Bonus;
using Velk.Modes.Daily;

namespace Velk.Content.Levels;

/// <summary>Reads the built levels as the game does, fills every board, and says what a player would stumble over.</summary>
public sealed class LevelChecker(string folder)
{
    /// <summary>With 29 February in it.</summary>
    const int LeapYear = 2028;

    /// <summary>
    /// Check returns this very list, not a copy.
    /// </summary>
    readonly List<string> _problems = [];
    readonly List<LevelMeasure> _measures = [];

    public int Languages { get; private set; }

    /// <summary>
    /// Levels of the journey only; those of a section that cannot be parsed are not in it.
    /// </summary>
    public int Levels => _measures.Count;

    /// <summary>
    /// Goes up once a day's board was checked, so a day that throws, and those after it in its
    /// month, are not counted.
    /// </summary>
    public int Sayings { get; private set; }

    /// <summary>
    /// Counts stages, not levels: a level with three stages adds three.
    /// </summary>
    public int BonusBoards { get; private set; }

    /// <summary>What every level asks of the player, once all were checked.</summary>
    internal IReadOnlyList<LevelMeasure> Measures => _measures;

    /// <summary>Every problem with its file, its level and the reason.</summary>
    public IReadOnlyList<string> Check()
    {
        var catalogue = Text("LangFiles/alllangs");
        using var offers = JsonDocument.Parse(Text("texts/languages"));
        foreach (var offer in offers.RootElement.EnumerateObject())
        {
            var language = offer.Name;
            // Enum.Parse ignores case but throws on a name that the enum lacks. This stands
            // outside Try, so such a language ends the whole check.
            var key = LanguageDictionaryKey.All[Enum.Parse<Tervin.Quassel.GameData.Language>(language, ignoreCase: true)];
            var dictionary = GameWords.OpenDictionary(key, Bytes("Dictionaries/" + key), Bytes("RestrictedDictionaries/" + key));
            // All restricted words that the dictionary still contains go into one problem, not one
            // each.
            if (dictionary.RestrictedWords.Where(dictionary.Contains).ToList() is { Count: > 0 } accepted)
                Report("Dictionaries/" + key, $"accepts '{string.Join("', '", accepted)}', which must never appear");

            var checker = new BoardChecker(new PlacedWordPoolFillerProvider().WithServices(dictionary), dictionary);
            Languages++;
            CheckJourney(language, checker);
            CheckSayings(language, GameWords.OpenAlphabet(key, catalogue)!, checker);
            CheckBonusBoards(language, dictionary, checker);
        }
        return _problems;
    }

    // The catalogue of places tells the player's progress how many levels there are: it must agree with the files.
    void CheckJourney(string language, BoardChecker checker)
    {
        if (!File.Exists(PathOf($"GameData/gamedata{language}.json")))
            Report($"GameData/gamedata{language}", "is missing");
        using var catalogue = JsonDocument.Parse(Text("GameData/gameproperties"));
        // Runs on through all sections of the language, since level numbers do not begin anew:
        // after a first section of 40 levels the next one must start with 41.
        var number = 0;
        foreach (var section in catalogue.RootElement.GetProperty("Sections").EnumerateArray())
        {
            var sectionId = Number(section, "SectionID");
            var path = $"LevelData/{language}/section_{sectionId}";
            Try(path, () =>
            {
                var levels = LevelDataParser.Parse(Text(path), sectionId);
                // Spreads the sets out to one SetID per level: SetID 1 with GameCount 3 and SetID
                // 2 with GameCount 2 give 1, 1, 1, 2, 2. Comparing that in order with the levels
                // catches a wrong count, a wrong order and a wrong set at once.
                var promised = section.GetProperty("Sets").EnumerateArray()
                    .SelectMany(set => Enumerable.Repeat(Number(set, "SetID"), Number(set, "GameCount")));
                if (!levels.Select(level => level.SetId).SequenceEqual(promised))
                    Report(path, "its sets and their levels are not those of GameData/gameproperties");
                foreach (var level in levels)
                {
                    if (level.LevelId != ++number)
                        Report($"{path}, level {level.LevelId}", $"should be level {number}");
                    Report($"{path}, level {level.LevelId}", checker.FindProblems(level));
                    // The checker is kept along with the level because a measure works out its
                    // figures only when they are asked for.
                    _measures.Add(new(language, level, checker));
                }
            });
        }
    }

    void CheckSayings(string language, AlphabetEntry letters, BoardChecker checker)
    {
        // Twelve turns: after December AddMonths reaches the next year, which ends the loop.
        for (var first = new DateTime(LeapYear, 1, 1); first.Year == LeapYear; first = first.AddMonths(1))
        {
            // The invariant culture gives English month names on every machine, such as january_0.
            var path = $"DailyLevelData/{language}/{first.ToString("MMMM", CultureInfo.InvariantCulture).ToLowerInvariant()}_0";
            Try(path, () =>
            {
                var days = DailyLevelDataParser.Parse(
                    Text(path), letters.Alphabet, letters.AlphabetLower, letters.AccentedLower, letters.AccentedUpper,
                    letters.AccentStripMap, letters.CaseFoldExpansions);
                // February must have 29 days here, as the year is a leap year.
                if (days.Count != DateTime.DaysInMonth(first.Year, first.Month))
                    Report(path, $"has {days.Count} days");
                foreach (var day in days)
                {
                    // Comes before the board is filled, so that only a day that got through the
                    // validation is judged.
                    DailyLevelDataValidator.ValidateAndClean(
                        day, letters.Alphabet, letters.AlphabetLower, letters.AccentedUpper,
                        letters.AccentStripMap, letters.CaseFoldExpansions);
                    Report($"{path}, level {day.LevelId}", checker.FindProblems(day));
                    Sayings++;
                }
            });
        }
    }

    void CheckBonusBoards(string language, DictionaryService dictionary, BoardChecker checker)
    {
        // Chunk 0 is tried even when its file is missing, so that Try reports the gap; the later
        // ones are optional. Counting stops at the first missing number: with the files 0, 1 and
        // 3, the last is not read.
        for (var chunk = 0; chunk == 0 || File.Exists(PathOf($"BonusLevelData/{language}/bonuslevels_{chunk}.json")); chunk++)
        {
            var path = $"BonusLevelData/{language}/bonuslevels_{chunk}";
            Try(path, () =>
            {
                foreach (var level in BonusLevelParser.Parse(Text(path)))
                {
                    foreach (var stage in level.Stages)
                    {
                        var problems = BonusChecker.FindProblems(level.Word, stage, dictionary, checker);
                        Report($"{path}, level {level.Index}, {stage.Target} copies", problems);
                        BonusBoards++;
                    }
                }
            });
        }
    }

    /// <summary>
    /// Runs the check at once, which is why the lambdas may use loop variables and counters of
    /// their callers. The first parse or IO exception ends this check with one problem for the
    /// path; problems added before it stay, and the caller goes on with its next file.
    /// </summary>
    void Try(string path, Action check)
    {
        try
        {
            check();
        }
        catch (Exception exception) when (exception is LevelDataParseException or IOException)
        {
            Report(path, exception.Message);
        }
    }

    void Report(string place, IEnumerable<string> problems)
    {
        foreach (var problem in problems)
            Report(place, problem);
    }

    void Report(string place, string problem) => _problems.Add($"{place}: {problem}");

    /// <summary>
    /// The catalogue writes its numbers as JSON strings: "12" is read, while a bare 12 makes
    /// GetString throw.
    /// </summary>
    static int Number(JsonElement element, string name) => int.Parse(element.GetProperty(name).GetString()!, CultureInfo.InvariantCulture);

    string PathOf(string path) => Path.Combine(folder, path);

    /// <summary>
    /// Callers leave out the extension, so the same path can stand in a problem.
    /// </summary>
    string Text(string path) => File.ReadAllText(PathOf(path + ".json"));

    byte[] Bytes(string path) => File.ReadAllBytes(PathOf(path + ".bytes"));
}
