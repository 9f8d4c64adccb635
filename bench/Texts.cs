/*
 * Times the localization with 2000 made-up texts. Run registers the same JSON under two names, one
 * for each language, then times the first request in each language with Read and the repeated
 * look-ups with Measure. The exit code depends only on the look-ups, not on the reading times.
 */
using System;
using System.Diagnostics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Bench;

/// <summary>Measures how fast views find their texts, and how long the texts of a whole game take to read.</summary>
static class Texts
{
    const int Keys = 2000;
    const int Times = 5_000_000;

    public static int Run(string[] arguments)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions());
        var keys = new string[Keys];
        for (var i = 0; i < Keys; i++)
            keys[i] = $"feature.{i}.title";
        Resources.Register("texts/bench", $"{{{string.Join(',', Array.ConvertAll(keys, key => $"\"{key}\":\"What the player reads at {key}\""))}}}");
        Resources.Register("texts/other", Resources.Text("texts/bench")!);
        DeveloperData.Instance.LocalizationData = new() { [Language.English] = new("texts/bench"), [Language.Turkish] = new("texts/other") };
        // Each language is asked for once, English first, so its figure also bears whatever the
        // very first request costs.
        Console.WriteLine($"reading {Keys} texts: {Read(Language.English):F1} ms at the start, {Read(Language.Turkish):F1} ms when the language changes");

        var isClean = Measure("text of a key", i => Localization.GetText(keys[i % Keys]).Length);
        Localization.SetLanguage(Language.Turkish);
        // Measure stands to the left of isClean, so it runs even if the first one failed. It fails
        // on a sum of zero, so the language set above must be one whose number is not 0.
        return Measure("current language", static _ => (int)Localization.GetLanguage()) && isClean ? 0 : 1;
    }

    static double Read(Language language)
    {
        var start = Stopwatch.GetTimestamp();
        Localization.GetText("", language);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static bool Measure(string name, Func<int, int> look)
    {
        var seen = 0;
        // 500,000 calls ahead of the clock, so that compiling the code is mostly over when the
        // measurement starts.
        for (var i = 0; i < Times / 10; i++)
            seen += look(i);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Times; i++)
            seen += look(i);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"{name}: {Times / seconds / 1e6:F0} million look-ups a second, {bytes / Times} bytes each");
        // Passes below one byte per look-up on average, that is below 5,000,000 in all: a few
        // stray allocations are forgiven, an object for each look-up is not. Using seen keeps the
        // calls from being optimized away.
        return seen != 0 && bytes < Times;
    }
}
