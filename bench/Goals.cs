/*
 * Runs the benchmarks one after another and turns their results into one exit code. Those that
 * need no window come first, together with an idle menu that is built and timed here; the window
 * and start measurements follow if there is a screen.
 */
using System;
using System.Diagnostics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Menu;

namespace Velk.Bench;

/// <summary>Prints every figure that the engine has a goal for, each beside its reference in the same run.</summary>
static class Goals
{
    const int IdleFrames = 1000;

    public static int Run(string[] arguments)
    {
        // Each term is 0 or 1, and adding them runs every benchmark even after one has missed its
        // goal.
        var missed = BoardFrame.Run([]) + Level.Run([]) + Views.Run([]) + MeasureIdleMenu();
        var hasScreen = Window.HasScreen();
        if (hasScreen)
            missed += Window.Run([]) + Start.Run([]);
        else
            Console.WriteLine("There is no screen, so nothing was measured that needs a window. On Linux, DISPLAY or WAYLAND_DISPLAY names one.");
        Console.WriteLine(missed > 0 ? "a goal is missed" : hasScreen ? "every goal is met" : "every goal that was measured is met");
        return missed == 0 ? 0 : 1;
    }

    static int MeasureIdleMenu()
    {
        var program = new AppDefinition { Scenes = [new SceneDefinition("Menu", static scene => Build(scene.Add("Menu")))] };
        using var host = new HeadlessHost(program, new AppOptions());
        // Five seconds pass before the clock starts, so building and settling the menu are not
        // counted.
        host.Run(5);

        var start = Stopwatch.GetTimestamp();
        host.Frames(IdleFrames);
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"{IdleFrames} idle frames of a menu without a window: {milliseconds:F1} ms (goal 1000)");
        return milliseconds < 1000 ? 0 : 1;
    }

    static void Build(SceneObject menu)
    {
        menu.Add<Canvas>();
        var ui = new Ui(menu);
        ui.Place(Sceneries.Lake);
        ui.Logo().At(0, 209.5f);
        // Four rows of two: i = 5 goes right, at 100 - 2 * 70 = -40.
        for (var i = 0; i < 8; i++)
            ui.EventLabel(Icons.Boat, Vista.Lake, "1d 4h").At(i % 2 == 0 ? -144 : 144, 100 - i / 2 * 70);
        ui.PrimaryButton("Level 57").At(0, -190);
        ui.Counter(Icons.Coin, "1 250").At(Corner.TopLeft, 60, -30);
    }
}
