using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core.Internal;

namespace Velk.Bench;

/// <summary>Measures the time from the start of the process until the game may leave its loading screen, in a real window.</summary>
static class Start
{
    const int Times = 15;
    const double Limit = 500;

    public static int Run(string[] arguments)
    {
        if (arguments is ["once", var folder])
            return RunOnce(folder);

        var data = Directory.CreateTempSubdirectory("velk");
        var times = new List<double>();
        for (var i = 0; i < Times; i++)
            times.Add(Measure(data.FullName));
        data.Delete(recursive: true);

        // The first start finds no stored values.
        var first = times[0];
        times.Sort();
        var median = times[Times / 2];
        Console.WriteLine($"from process start to play: median {median:F0} ms, best {times[0]:F0}, worst {times[^1]:F0}, the first {first:F0}");
        return median < Limit ? 0 : 1;
    }

    static double Measure(string folder)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["start", "once", folder]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // What the system's libraries have to say is of no interest, but somebody must read it.
        process.BeginErrorReadLine();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.Parse(output, CultureInfo.InvariantCulture);
    }

    static int RunOnce(string folder)
    {
        ConsoleLog.Output = TextWriter.Null;
        var program = new AppDefinition { Scenes = [new SceneDefinition("Loader", static _ => { })] };
        Tervin.Quassel.Sdk.AddTo(program);
        program.BeforeFirstScene.Add(RootContextCreator.LoadContexts);
        program.AfterFirstScene.Add(static () => Initializer.AddLoaderHoldCompletedListener(static () =>
        {
            var time = DateTime.Now - Process.GetCurrentProcess().StartTime;
            Console.WriteLine(time.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
            App.Quit();
        }));
        return WindowHost.Run(program, new AppOptions { DataFolder = folder });
    }
}
