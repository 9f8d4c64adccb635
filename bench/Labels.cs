/*
 * Times text drawing in three cases: a TextLayout given a new amount on each call, one given the
 * same amount, and a ready SKTextBlob drawn directly. Measure runs each case and reports the best
 * time and allocation per call. The exit code depends on the first two; the third is printed for
 * comparison.
 */
using System;
using System.Diagnostics;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.Bench;

/// <summary>Measures a counter that changes, a text that stays, and the same letters drawn by the library alone.</summary>
static class Labels
{
    const int Times = 2000;

    static readonly TextStyle Counter = new() { Size = 15.5f, Weight = 900 };
    static readonly Rect Box = new(0, -20, 80, 20);

    public static int Run(string[] arguments)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions());
        using var bitmap = new SKBitmap(375, 667);
        using var canvas = new SKCanvas(bitmap);
        var amounts = new string[Times];
        // Neighbouring amounts differ, from "1 000" for i = 0 to "2 001" for i = 1, so each Set
        // sees a changed text. They are made beforehand to keep formatting out of the figures.
        for (var i = 0; i < Times; i++)
            amounts[i] = $"{1 + i % 9}\u202F{i % 1000:000}";

        var layout = new TextLayout();
        var changed = Measure("changed and drawn", i =>
        {
            layout.Set(amounts[i], Counter, Box);
            layout.Draw(canvas, Color.Black);
        });
        var unchanged = Measure("unchanged and drawn", _ =>
        {
            layout.Set(amounts[0], Counter, Box);
            layout.Draw(canvas, Color.Black);
        });

        using var typeface = SKTypeface.FromData(SKData.CreateCopy(Resources.Bytes("fonts/Nunito_900Black.ttf")!));
        using var font = new SKFont(typeface, Counter.Size) { Subpixel = true, Hinting = SKFontHinting.None };
        using var letters = SKTextBlob.Create("1 250", font);
        using var paint = new SKPaint { IsAntialias = true };
        Measure("drawn by the library alone", _ => canvas.DrawText(letters, 20, 15, paint));
        return changed.Time < 20 && unchanged.Bytes == 0 ? 0 : 1;
    }

    static (double Time, long Bytes) Measure(string name, Action<int> work)
    {
        // Time and bytes keep their minimum separately, so they may stem from different rounds.
        // Early rounds that still compile or fill caches drop out this way.
        var (time, bytes) = (double.MaxValue, long.MaxValue);
        for (var round = 0; round < 30; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < Times; i++)
                work(i);
            time = Math.Min(time, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Times);
            // Counts this thread's allocations only, in whole bytes per call.
            bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - before) / Times);
        }
        Console.WriteLine($"{name}: {time:F2} µs, {bytes} bytes");
        return (time, bytes);
    }
}
