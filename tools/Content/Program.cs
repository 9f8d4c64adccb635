/*
 * Runs one of five commands from the command line: build, check, sounds, levels or package. Main
 * reads the options, sends the three commands that look at built content to their own methods, and
 * does build and package itself. Faults and tables go to the standard output, while wrong usage
 * goes to the error output. The exit code is 0 when all went well, 1 when faults were found and 2
 * when the command could not be started as given.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;

namespace Velk.Content;

/// <summary>Makes the files the game reads out of those that people edit.</summary>
static class Program
{
    const string Usage = """
        Usage: build [--from content] [--out artifacts/content]   makes what has changed
               check [--from content] [--out artifacts/content]   fills and reads every board that was built, and measures every sound and title
               sounds [--out artifacts/content]                   lists what was measured
               levels [--out artifacts/content]                   lists what every level asks of the player
               package --from FOLDER [--out artifacts/packages]   makes a package that the game fetches from a server
        """;

    /// <summary>
    /// ContentBuilder gets this list from build alone, so a new kind of content takes part only
    /// once its step stands here; package does not use it.
    /// </summary>
    static readonly IContentStep[] Steps =
    [
        new Pictures.PictureStep(),
        new Icons.IconStep(),
        new Fonts.FontStep(),
        new Texts.TextStep(),
        new Texts.LanguageStep(),
        new Help.HelpStep(),
        new Defaults.DefaultsStep(),
        new Nicks.NickStep(),
        new Sounds.SoundStep(),
        new Levels.WordStep(),
        new Levels.JourneyStep(),
        new Levels.LevelStep(),
        new Levels.SayingStep(),
        new Levels.BonusStep(),
    ];

    static int Main(string[] arguments)
    {
        // Options come as pairs of name and value, so "build --from" without a folder is refused
        // here, and the loop below can read i + 1 without a check.
        if (arguments is not ["build" or "check" or "sounds" or "levels" or "package", .. var options] || options.Length % 2 != 0)
            return Explain();
        var isPackage = arguments[0] == "package";
        // A package has no default source; the empty text marks it as missing until --from fills
        // it.
        var (from, to) = (isPackage ? "" : "content", Path.Combine("artifacts", isPackage ? "packages" : "content"));
        // When an option is given twice, the later one wins.
        for (var i = 0; i < options.Length; i += 2)
        {
            if (options[i] == "--from")
                from = options[i + 1];
            else if (options[i] == "--out")
                to = options[i + 1];
            else
                return Explain();
        }
        if (from == "")
            return Explain();
        if (arguments[0] == "check")
            return Check(from, to);
        if (arguments[0] == "sounds")
            return ListSounds(to);
        if (arguments[0] == "levels")
            return ListLevels(to);
        // Only build and package come this far, and both read from this folder.
        if (!Directory.Exists(from))
        {
            Console.Error.WriteLine($"There is no folder {Path.GetFullPath(from)}. Name the one with the content by --from.");
            return 2;
        }

        // Boards that the game's own code complains about are tried here only to be thrown away.
        ConsoleLog.Output = TextWriter.Null;
        var faults = isPackage ? Packages.PackageMaker.Make(from, to) : new ContentBuilder(new ContentSource(from), to).Build(Steps);
        foreach (var fault in faults)
            Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    static int Check(string source, string folder)
    {
        var checker = new Levels.LevelChecker(folder);
        var sounds = new Sounds.SoundChecker(folder);
        var titles = new Levels.TitleChecker(new ContentSource(source), folder);
        // Building the list runs all three checks to their end before anything is printed, so the
        // counts in the summary are read after them. The titles are compared with the source as
        // well, which is why check takes --from.
        List<string> problems = [.. checker.Check(), .. sounds.Check(), .. titles.Check().Select(static fault => fault.ToString())];
        foreach (var problem in problems)
            Console.WriteLine(problem);
        Console.WriteLine(
            $"{checker.Levels} levels, {checker.Sayings} sayings, {checker.BonusBoards} bonus boards, {titles.Titles} titles and {sounds.Measures.Count} sounds: {problems.Count} problems.");
        return problems.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Only lists: the checks of the sounds are not called, and the exit code is 0 whatever the
    /// numbers say.
    /// </summary>
    static int ListSounds(string folder)
    {
        Console.WriteLine("| sound | seconds | loudest moment | peak | 2 to 5 kHz | tone |\n|---|---|---|---|---|---|");
        foreach (var sound in new Sounds.SoundChecker(folder).Measures)
            Console.WriteLine($"| {sound.Name} | {sound.Seconds:0.0} | {sound.Loudest:0.0} | {sound.Peak:0.0} | {sound.Harsh:0 %} | {sound.Tone} |");
        return 0;
    }

    static int ListLevels(string folder)
    {
        var checker = new Levels.LevelChecker(folder);
        // Called before the measures are read; the problems it returns are dropped, as reporting
        // them is the task of check.
        checker.Check();
        Console.WriteLine("| language | level | theme | board | words | letters a word | backwards | found by chance | shared with |\n|---|---|---|---|---|---|---|---|---|");
        // Grouping keeps the levels of a language in the order they were measured, which the
        // comparison below relies on.
        foreach (var journey in checker.Measures.GroupBy(measure => measure.Language))
        {
            foreach (var (i, measure) in journey.Index())
            {
                // A level is compared only with those before it in its language: the third with
                // the first two, the first with none.
                var (level, closest) = (measure.Level, measure.Closest(journey.Take(i)));
                Console.WriteLine(
                    $"| {measure.Language} | {level.LevelId} | {level.CategoryName} | {level.Width} x {level.Height} | {level.Words.Count} "
                    + $"| {measure.Length:0.0} | {measure.Backwards:0 %} | {measure.OtherWords} | {closest.Share:0 %} with {closest.Level} |");
            }
        }
        return 0;
    }

    /// <summary>
    /// Returns the exit code, so that Main can print the usage and leave in one statement.
    /// </summary>
    static int Explain()
    {
        Console.Error.WriteLine(Usage);
        return 2;
    }
}
