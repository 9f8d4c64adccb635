/*
 * Checks how frames are sorted into ordinary ones, hitches and freezes, and what FPSTracker
 * counts, reports and stores from them. HitchDetector is fed directly with frame times; the other
 * tests let a ProgramRun's host make frames of chosen length and then read the tracker's totals,
 * the reports or the allocated memory. Play brings a run to the point where frames count, and its
 * caller disposes the run.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>How smoothly the game runs, as its makers learn it.</summary>
public sealed class FrameTests
{
    [Theory]
    [InlineData(1 / 60.0, 0.04, "Normal")]
    [InlineData(1 / 60.0, 0.05, "Hitch")]
    [InlineData(1 / 60.0, 0.06, "Hitch")]
    [InlineData(1 / 60.0, 1.2, "Freeze")]
    [InlineData(1 / 60.0, 45, "Ignored")]
    [InlineData(1 / 60.0, 0, "Ignored")]
    [InlineData(0.03, 0.06, "Normal")]
    [InlineData(0.03, 0.08, "Hitch")]
    public void A_frame_is_held_against_the_ordinary_ones(double ordinary, double seconds, string expected)
    {
        var detector = new HitchDetector();
        // The first ten frames are ignored while the detector has too little to compare with.
        var classes = Enumerable.Range(0, 40).Select(_ => detector.Push((float)ordinary).Class).ToArray();

        Assert.Equal(Enumerable.Repeat("Ignored", 10).Concat(Enumerable.Repeat("Normal", 30)), classes.Select(static frame => frame.ToString()));
        // The bound moves with the ordinary frame: 0.06 s is a hitch at 1/60 s but normal at 0.03
        // s. In the rows 2.4 times the ordinary length still passes and 2.67 times does not.
        // Lengths of 0 and 45 s are not judged at all.
        Assert.Equal(expected, detector.Push((float)seconds).Class.ToString());
    }

    [Fact]
    public void Stalls_are_counted_and_freezes_of_each_length_reported_once()
    {
        using var run = Play();
        var changes = "";
        FPSTracker.AddStabilityChangedListener(isStable => changes += isStable ? "smooth " : "rough ");
        foreach (var stall in (double[])[0.2, 1.5, 1.7, 3, 6])
        {
            run.Host.Frame(stall);
            // Gives the tracker time to call the game smooth again, so that each stall brings its
            // own pair of changes.
            run.Host.Run(2);
        }

        Assert.Equal((5, "rough smooth rough smooth rough smooth rough smooth rough smooth "), (FPSTracker.SpikeCount, changes));
        // The whole length of each stall counts: 0.2 + 1.5 + 1.7 + 3 + 6 = 12.4.
        Assert.Equal(12.4, FPSTracker.TotalUnstableDuration, 3);
        // 1.5 and 1.7 s fall into the same class and give one report, and 0.2 s is too short for
        // any. The class is cut out between the first colon and the first escaped line break of
        // the report.
        Assert.Equal(
            ["1-2s", "2-5s", "5s+"],
            Reports.Of(run, "crashes.log", "exception").Select(static line => line[(line.IndexOf(": ", StringComparison.Ordinal) + 2)..line.IndexOf("\\n", StringComparison.Ordinal)].Replace("Frame freeze: ", "")));
    }

    [Theory]
    [InlineData(1, 60)]
    [InlineData(2, 0)]
    public void Neither_the_loading_screen_nor_a_dragged_window_nor_a_pause_is_a_stall(int loadingScenes, double averageFps)
    {
        // With 2 loading scenes the scene "Second" still belongs to loading, so no frame is
        // counted and the average stays 0.
        using var run = new ProgramRun(beforeStart: () => Resources.Register(nameof(DeveloperData), new DeveloperData { LoadingScenes = loadingScenes }));
        run.Host.Run(2);
        run.Host.Frame(2);
        Scenes.Load("Second");
        run.Host.Frame(2);
        run.Host.Run(2);
        // All but 1/60 s of these five seconds was spent holding the window, which leaves an
        // ordinary frame.
        run.Host.Frame(5, held: 5 - 1 / 60.0);
        run.Host.Run(2);
        run.Host.Pause(true);
        run.Host.Frame(8);
        run.Host.Pause(false);
        // The first frame after the pause is long as well and must not count either.
        run.Host.Frame(8);
        run.Host.Run(2);

        Assert.Equal((0, averageFps), (FPSTracker.SpikeCount, Math.Round(FPSTracker.AverageFPS, 1)));
    }

    [Fact]
    public void A_session_goes_on_after_a_restart_and_a_new_one_begins_anew()
    {
        using var run = Play();
        run.Host.Frame(0.2);
        run.Host.Run(1);
        run.Host.Close();
        run.Restart();
        // The average lies a little below 60 because the stall is part of it, which shows that the
        // figures from before the restart were taken over.
        Assert.Equal((1, true), (FPSTracker.SpikeCount, FPSTracker.AverageFPS is > 50 and < 60));

        run.Host.Pause(true);
        // An hour away is long enough for a new session, so both figures start from zero.
        run.Host.Skip(TimeSpan.FromHours(1));
        run.Host.Pause(false);
        run.Host.Frames(2);
        Assert.Equal((0, 0), (FPSTracker.SpikeCount, FPSTracker.AverageFPS));
    }

    [Fact]
    public void Watching_the_frames_costs_them_no_memory()
    {
        using var run = Play();
        // Lets what is allocated once at the start go by before the measuring begins.
        run.Host.Run(5);
        var quiet = 0;
        for (var i = 0; i < 500; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            run.Host.Frames();
            quiet += GC.GetAllocatedBytesForCurrentThread() == before ? 1 : 0;
        }

        // Other parts have something to do every second or so.
        Assert.InRange(quiet, 450, 500);
    }

    static ProgramRun Play()
    {
        var run = new ProgramRun();
        Scenes.Load("Second");
        run.Host.Run(2);
        return run;
    }
}
