/*
 * Times the building of two sample views, a button and a popup, and the drawing of the popup, all
 * without a window. Run makes the host and one canvas that the measurements share; Measure builds
 * and destroys a view round after round, and MeasurePicture draws one that stays. Only the
 * building times decide the exit code.
 */
using System;
using System.Diagnostics;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Bench;

/// <summary>Measures how long a view takes to stand, from its template to the end of its hooks.</summary>
static class Views
{
    const int Rounds = 2000;

    static readonly Template<Button> Booster = new("Booster", static (_, ui) =>
    {
        var button = ui.RoundButton(Icons.Hint, 54);
        ui.Below(button).PriceTag(Icons.Coin, "60");
        ui.Corner(button, Corner.TopRight).Badge("3");
    });

    static readonly Template<Group> Popup = new("Popup", static (_, ui) =>
    {
        // From here on ui means the inside of the card, so everything below is placed in relation
        // to it.
        ui = ui.In(ui.Card(319, 416));
        ui.NamePlate("Lake complete!").At(0, 90);
        ui.Text("A little something for the road", Lettering.Body).At(0, 43);
        ui.Well(299, 126).At(0, -39);
        ui.Stamp(Icons.CoinsPile, "250", Vista.Dune, -3).At(-95, -38);
        ui.Stamp(Icons.Hint, "2", Vista.Lake).At(0, -38);
        ui.Stamp(Icons.Magnet, "1", Vista.Canyon, 3).At(95, -38);
        ui.PrimaryButton("Collect").At(0, -151);
        ui.RoundButton(Icons.Close, 36, 20).At(Corner.TopRight, -12, -12);
    });

    public static int Run(string[] arguments)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions());
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var isGood = Measure(Booster, canvas, host);
        // The operator does not short-circuit, so the popup is measured even when the button was
        // too slow.
        isGood &= Measure(Popup, canvas, host);
        // Comes last because it leaves its popup on the canvas, where it would stand beside the
        // views that Measure builds.
        MeasurePicture(canvas, host);
        return isGood ? 0 : 1;
    }

    static void MeasurePicture(SceneObject canvas, HeadlessHost host)
    {
        Popup.InstantiateRoot(canvas);
        using var surface = SKSurface.Create(new SKImageInfo(Screen.Pixels.X, Screen.Pixels.Y));
        var shortest = double.MaxValue;
        for (var i = 0; i < Rounds; i++)
        {
            host.Frames();
            var start = Stopwatch.GetTimestamp();
            host.Draw(surface.Canvas);
            // The shortest of the 2000 drawings is the one least disturbed by other work on the
            // computer. The frame before each drawing is not timed.
            shortest = Math.Min(shortest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(1000);
        // What the frames allocate is taken off again below: if the counter goes from 100 to 150
        // over the frames and to 170 after the drawing, the picture cost 20 bytes.
        var idle = GC.GetAllocatedBytesForCurrentThread() - before;
        host.Draw(surface.Canvas);
        Console.WriteLine($"A picture of the popup: {shortest:F2} ms, {GC.GetAllocatedBytesForCurrentThread() - before - idle} bytes; a thousand idle frames: {idle} bytes");
    }

    static bool Measure(Template template, SceneObject canvas, HeadlessHost host)
    {
        var times = new double[Rounds];
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var view = template.InstantiateRoot(canvas);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Removed outside the timed stretch, so that each round starts without the view of the
            // round before.
            view.Object.DestroyNow();
            host.Frames();
        }
        // Has to be read before the sorting moves it. It includes compiling the code, which the
        // median leaves out.
        var first = times[0];
        Array.Sort(times);
        Console.WriteLine($"{template.Name}: {times[Rounds / 2]:F3} ms, the very first time {first:F1} ms");
        // The median, at index 1000 of the sorted times, must stay under one millisecond.
        return times[Rounds / 2] < 1;
    }
}
