/*
 * Checks the lines that Log writes: which of them a level lets through, how they are put together,
 * and how a critical error keeps coming back. The tests read them from the ProgramRun, which
 * collects what is logged.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class LogTests
{
    [Theory]
    [InlineData(LogLevel.Suppress, "any")]
    [InlineData(LogLevel.Error, "any error")]
    [InlineData(LogLevel.Warning, "any warning error")]
    [InlineData(LogLevel.Info, "any info warning error")]
    [InlineData(LogLevel.Verbose, "any verbose info warning error")]
    public void The_level_decides_which_lines_appear(LogLevel level, string expected)
    {
        using var run = new ProgramRun();
        Log.SetLogRate(level);
        // Lines from the start of the program would spoil the comparison.
        run.Lines.Clear();

        Log.Any("T", "any");
        Log.Verbose("T", "verbose");
        Log.Info("T", "info");
        Log.Warning("T", "warning");
        Log.Error("T", "error");

        // The time stands on a second line, so the first one without its prefix is the bare
        // message. Any gets through even at Suppress.
        Assert.Equal(expected, string.Join(' ', run.Lines.Select(line => line.Text.Split('\n')[0]["QUASSEL/T: ".Length..])));
    }

    [Fact]
    public void A_line_names_its_area_and_ends_with_the_local_time()
    {
        using var run = new ProgramRun(now: new DateTime(2026, 3, 1, 14, 3, 27, 512, DateTimeKind.Utc));

        Log.Any<string?>(Tag.DATA, null);

        Assert.Equal((LogKind.Ordinary, "QUASSEL/DATA: \n14:03:27.512"), run.Lines[^1]);
    }

    [Fact]
    public void A_critical_error_repeats_although_play_stands_still()
    {
        using var run = new ProgramRun();
        Clock.Scale = 0;

        Log.CriticalError("T", "look here");
        run.Host.Run(1);

        // One second of real time brings about ten lines, one each tenth of a second; one more or
        // less is allowed.
        Assert.InRange(run.SdkLines(LogKind.Error).Count(line => line == "QUASSEL/T: look here"), 9, 11);
    }
}
