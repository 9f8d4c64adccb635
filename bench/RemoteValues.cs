/*
 * Starts a headless game with an empty scene and times three kinds of remote value look-up in a
 * tight loop on one thread. Run prepares the host, and Measure prints speed and allocation without
 * judging them.
 */
using System;
using System.Diagnostics;
using System.IO;
using Tervin.Engine;
using Tervin.Quassel.GameData;

namespace Velk.Bench;

/// <summary>Measures how many remote values can be looked up in a second, and what a look-up allocates.</summary>
static class RemoteValues
{
    const int Times = 2_000_000;

    public static int Run(string[] arguments)
    {
        ConsoleLog.Output = TextWriter.Null;
        var program = new AppDefinition { Scenes = [new SceneDefinition("Empty", static _ => { })] };
        Tervin.Quassel.Sdk.AddTo(program);
        using var host = new HeadlessHost(program, new AppOptions());
        // Gives the start-up some frames to finish before anything is timed.
        host.Frames(10);
        Measure("a fetched number", static () => RC.QZL_rc_fetch_interval.GetIntValue());
        Measure("a packaged text", static () => RC.level_type_config.GetStringValue());
        Measure("a missing key", static () => RC.race_config.GetBoolValue());
        return 0;
    }

    static void Measure<T>(string what, Func<T> look)
    {
        // A tenth of the look-ups runs untimed first, so that first-call costs stay out of the
        // figures.
        for (var i = 0; i < Times / 10; i++)
            look();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Times; i++)
            look();
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        // 2,000,000 look-ups in 0.1 s print as 20.0 million, and 48,000,000 allocated bytes as 24
        // each.
        Console.WriteLine($"{what}: {Times / seconds / 1e6:F1} million look-ups a second, {(double)allocated / Times:F0} bytes each");
    }
}
