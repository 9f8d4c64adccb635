using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Desktop;
using Velk.Tests;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Bench;

/// <summary>
/// Plays the moments that players meet often and tells the slowest frame of each, drawn by the processor at 2x: the first time after the
/// program's start, and again. Somebody new has played on since their first level, somebody else comes back to the menu. The best of several
/// programs counts: it is the freest of what else the computer does. Arguments: a part of the names of those to play, how many programs to
/// start for each, a folder for pictures.
/// </summary>
static class Moments
{
    const string Child = "--child";
    const int Scale = 2;
    const double Goal = 16;

    /// <summary>Every event is open to this level.</summary>
    const int Number = 57;

    public static int Run(string[] arguments)
    {
        switch (arguments)
        {
            case [Child, var data]:
                return PlayFirstTime(data);
            case [Child, var data, var name, var folder]:
                return Play(Array.Find(Moment.All, moment => moment.Name == name)!, data, folder);
        }

        var part = arguments.Length > 0 ? arguments[0] : "";
        var programs = arguments.Length > 1 ? int.Parse(arguments[1], CultureInfo.InvariantCulture) : 3;
        var pictures = arguments.Length > 2 ? Directory.CreateDirectory(arguments[2]).FullName : "";
        var left = Directory.CreateTempSubdirectory("velk");
        Start(left.FullName);
        var isGood = true;
        Console.WriteLine($"slowest frame in ms (goal {Goal})    new: first  again  median    back: first  again  median");
        foreach (var moment in Moment.All.Where(moment => moment.Name.Contains(part, StringComparison.OrdinalIgnoreCase)))
        {
            Console.Write($"{moment.Name,-33}");
            foreach (var player in new[] { null, left })
            {
                var times = Enumerable.Range(0, programs).Select(_ => Measure(moment, player, pictures)).ToList();
                // Frames shift a little from program to program, so whole programs are compared.
                var slowest = Enumerable.Range(0, 2).Select(turn => times.Min(program => program[turn].Max())).ToArray();
                var median = times.Min(static program => program[1].Order().ElementAt(program[1].Length / 2));
                Console.Write(string.Create(CultureInfo.InvariantCulture, $"{slowest[0],12:F1} {slowest[1],6:F1} {median,7:F1}"));
                isGood &= slowest.Max() <= Goal;
            }
            Console.WriteLine();
        }
        left.Delete(recursive: true);
        return isGood ? 0 : 1;
    }

    /// <param name="left">What was stored when the player left; nothing for somebody new.</param>
    static double[][] Measure(Moment moment, DirectoryInfo? left, string pictures)
    {
        var data = Directory.CreateTempSubdirectory("velk");
        foreach (var file in left?.EnumerateFiles("*", SearchOption.AllDirectories) ?? [])
        {
            var copy = Path.Combine(data.FullName, Path.GetRelativePath(left!.FullName, file.FullName));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            file.CopyTo(copy);
        }
        var lines = Start(data.FullName, moment.Name, pictures).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        data.Delete(recursive: true);
        return [.. lines.Select(static line => line.Split(' ').Select(static time => double.Parse(time, CultureInfo.InvariantCulture)).ToArray())];
    }

    static string Start(params string[] arguments)
    {
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(Moments), Child, .. arguments]) { RedirectStandardOutput = true })!;
        var output = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return output;
    }

    static int PlayFirstTime(string data)
    {
        using var host = Open(data, day: 16);
        host.Run(4);
        ReachEvents();
        host.Close();
        return 0;
    }

    static int Play(Moment moment, string data, string pictures)
    {
        var isNew = !Directory.EnumerateFileSystemEntries(data).Any();
        using var host = Open(data, isNew ? moment.Day - 1 : moment.Day);
        using var surface = SKSurface.Create(new SKImageInfo(375 * Scale, 667 * Scale));
        // From the first picture on, as a player sees it: what later moments need is there then.
        Watch(host, surface, 4);
        if (isNew)
        {
            ReachEvents();
            host.Skip(TimeSpan.FromDays(1));
        }
        for (var time = 0; time < 2; time++)
        {
            if (isNew || time > 0 || moment.Scene != Scene.Menu)
                Moment.Get<SceneLoader>().Load(moment.Scene, skipTransition: true);
            // The rockets land first.
            host.Run(6);
            // What opens by itself in the menu.
            while (moment.Scene == Scene.Menu && Moment.Get<PopupStack>().CloseTopIfDismissible())
                host.Run(1);
            moment.Before(host);
            host.Run(2);
            Watch(host, surface, 1);
            Console.WriteLine(string.Join(' ', Watch(host, surface, moment.Seconds, moment.Steps).Select(static time => time.ToString("F3", CultureInfo.InvariantCulture))));
            if (pictures != "")
                Save(surface, Path.Combine(pictures, $"{moment.Name}, {(isNew ? "new" : "back")} {time + 1}.png"));
        }
        return 0;
    }

    static HeadlessHost Open(string data, int day)
    {
        ConsoleLog.Output = Console.Error;
        return new HeadlessHost(
            Composition.Create(), new AppOptions { DataFolder = data, IsOnline = false }, 375 * Scale, 667 * Scale, new DateTime(2026, 6, day, 12, 0, 0, DateTimeKind.Utc));
    }

    static void ReachEvents()
    {
        Moment.Get<ProgressTracker>().SkipToLevel(Number);
        Lessons.Skip();
        // Few levels end with the question how the journey is.
        PersistentData.Set("LastShownUtcTicks", Clock.UtcNow.Ticks, "RateUs");
    }

    static List<double> Watch(HeadlessHost host, SKSurface surface, double seconds, params Action<HeadlessHost>[] steps)
    {
        CoroutineManager.Invoke(Take(host, steps));
        var times = new List<double>();
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            host.Frames();
            host.Draw(surface.Canvas);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }

    /// <summary>Within a frame, as a finger does: what opens then shows itself in the next one.</summary>
    static IEnumerator Take(HeadlessHost host, Action<HeadlessHost>[] steps)
    {
        foreach (var step in steps)
        {
            yield return null;
            step(host);
        }
    }

    static void Save(SKSurface surface, string path)
    {
        using var picture = surface.Snapshot();
        using var data = picture.Encode();
        File.WriteAllBytes(path, data.ToArray());
    }
}
