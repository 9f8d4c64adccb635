using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform.Notices;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Velk.Desktop;

namespace Velk.Bench;

/// <summary>
/// Measures, in a real window and from the start of the process, when the game may leave its loading screen, and when whoever
/// comes back sees the menu.
/// </summary>
static class Start
{
    const int Times = 15;
    const double Limit = 500;

    /// <summary>The loading screen's two seconds, and what may come around them.</summary>
    const double MenuLimit = 2000 + 700;

    public static int Run(string[] arguments)
    {
        switch (arguments)
        {
            case ["play", var folder]:
                return ShowPlay(folder);
            case ["menu", var folder]:
                return ShowMenu(folder);
        }

        var data = Directory.CreateTempSubdirectory("velk");
        var missed = Report("play", data.FullName, Limit) + Report("menu", data.FullName, MenuLimit);
        data.Delete(recursive: true);
        return missed;
    }

    static int Report(string goal, string folder, double limit)
    {
        // The first start finds nothing stored; a new player's leads to the first level.
        var first = Measure(goal, folder);
        var times = new List<double>();
        for (var i = 0; i < Times; i++)
            times.Add(Measure(goal, folder));
        times.Sort();
        var median = times[Times / 2];
        Console.WriteLine($"from process start to {goal}: median {median:F0} ms (goal {limit}), best {times[0]:F0}, worst {times[^1]:F0}, the first {first:F0}");
        return median < limit ? 0 : 1;
    }

    static double Measure(string goal, string folder)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["start", goal, folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            // Whose language nobody knows is asked for it.
            Environment = { ["LANG"] = "en_US.UTF-8" },
        })!;
        // What the system's libraries have to say is of no interest, but somebody must read it.
        process.BeginErrorReadLine();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.Parse(output, CultureInfo.InvariantCulture);
    }

    static int ShowPlay(string folder)
    {
        var program = new AppDefinition { Scenes = [new SceneDefinition("Loader", static _ => { })] };
        Tervin.Quassel.Sdk.AddTo(program);
        program.BeforeFirstScene.Add(RootContextCreator.LoadContexts);
        program.AfterFirstScene.Add(static () => Initializer.AddLoaderHoldCompletedListener(End));
        return Show(program, folder);
    }

    static int ShowMenu(string folder)
    {
        var program = Composition.Create();
        // Nobody is here to say whether reminders are welcome.
        program.BeforeFirstPicture.Add(static () => NoticeCenter.Question = null);
        program.AfterFirstScene.Add(static () => CoroutineManager.Invoke(WaitForMenu()));
        return Show(program, folder);
    }

    static IEnumerator WaitForMenu()
    {
        yield return Wait.Until(static () => Scenes.Active.Name is "Menu" or "Game");
        // Its first picture has been drawn when the next frame begins.
        yield return null;
        End();
    }

    static int Show(AppDefinition program, string folder)
    {
        ConsoleLog.Output = TextWriter.Null;
        return WindowHost.Run(program, new AppOptions { DataFolder = folder });
    }

    static void End()
    {
        var time = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Console.WriteLine(time.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
        App.Quit();
    }
}
