using System;
using System.Diagnostics;
using System.IO;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.Bench;

/// <summary>
/// Measures a frame of a full board against a bare loop that draws the same picture, the way from the finger to the
/// picture, and what an idle frame allocates. A folder as argument receives both pictures.
/// </summary>
static class BoardFrame
{
    // Enough for the runtime to have compiled everything in its final form, and for a quiet moment on a busy machine.
    const int Rounds = 1000;

    public static int Run(string[] arguments)
    {
        var isGood = true;
        foreach (var scale in new[] { 1f, 2f, 3f })
            isGood &= Measure(scale, arguments.Length > 0 ? arguments[0] : null);
        return isGood ? 0 : 1;
    }

    static bool Measure(float scale, string? folder)
    {
        var (width, height) = ((int)(Screen.Reference.X * scale), (int)(Screen.Reference.Y * scale));
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions(), width, height);
        var scene = new BoardScene();
        var bare = new BareBoard(width, height);
        using var ours = SKSurface.Create(new SKImageInfo(width, height));
        using var theirs = SKSurface.Create(new SKImageInfo(width, height));
        host.Frames(2);

        // Taken in turns, so that a busy machine slows both down.
        var (frame, loop, drag) = (double.MaxValue, double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            frame = Math.Min(frame, Time(() =>
            {
                Screen.Redraw();
                host.Frames();
                host.Draw(ours.Canvas);
            }));
            loop = Math.Min(loop, Time(() => bare.Draw(theirs.Canvas)));
        }
        var difference = Difference(ours, theirs);
        if (folder != null)
        {
            Save(ours, Path.Combine(folder, $"board-{scale}-engine.png"));
            Save(theirs, Path.Combine(folder, $"board-{scale}-bare.png"));
        }

        for (var round = 0; round < Rounds; round++)
        {
            var length = 100 + round;
            drag = Math.Min(drag, Time(() =>
            {
                host.Move(new Vector2(length, 0));
                scene.Dragged.Transform.Size = new Vector2(length, BoardScene.Capsule.Thickness);
                host.Frames();
                host.Draw(ours.Canvas);
            }));
        }

        host.Frames(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(1000);
        var idle = GC.GetAllocatedBytesForCurrentThread() - before;
        before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            host.Draw(ours.Canvas);
        var drawing = (GC.GetAllocatedBytesForCurrentThread() - before) / 100;

        Console.WriteLine($"{scale}x: frame {frame:F2} ms, bare loop {loop:F2} ms, ratio {frame / loop:F2}; finger to picture {drag:F2} ms; "
            + $"idle {idle / 1000.0:F1} bytes a frame, drawing {drawing}; pictures differ by {difference:F2} of 255");
        return frame / loop <= 1.15 && drag < 8 && idle == 0 && difference < 1;
    }

    static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The mean difference of a colour, which shows that both drew the same.</summary>
    static double Difference(SKSurface a, SKSurface b)
    {
        using var first = a.PeekPixels();
        using var second = b.PeekPixels();
        var left = first.GetPixelSpan<byte>();
        var right = second.GetPixelSpan<byte>();
        var sum = 0L;
        for (var i = 0; i < left.Length; i++)
            sum += Math.Abs(left[i] - right[i]);
        return (double)sum / left.Length;
    }

    static void Save(SKSurface surface, string path)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(path, data.ToArray());
    }
}
