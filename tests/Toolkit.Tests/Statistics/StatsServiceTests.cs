/*
 * Checks the service that counts named statistics: progress since a snapshot, the best of a day,
 * the lifetime total and the event sent for each record. Every test starts its own run with a new
 * data folder, so counts begin at zero.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Trellan.Statistics;
using Xunit;

namespace Velk.Tests.Toolkit.Statistics;

public sealed class StatsServiceTests
{
    [Fact]
    public void Progress_is_counted_from_a_marked_moment()
    {
        using var run = new ToolkitRun();
        var stats = run.Get<StatsService>();
        stats.Record("word", 40);
        stats.Record("hint", 3);
        stats.Snapshot("mission", ["word"]);
        stats.Record("word", 5);

        // Only "word" was marked, at 40, so 45 - 40 gives 5. "hint" has no mark in this snapshot
        // and counts in full, and a snapshot that was never taken gives 0.
        Assert.Equal((5, 3, 0), (stats.GetSince("mission", "word"), stats.GetSince("mission", "hint"), stats.GetSince("other", "word")));
        stats.ClearSnapshot("mission");
        Assert.False(stats.HasSnapshot("mission"));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("[3]")]
    [InlineData("""{"today":9,"max":9}""")]
    public void A_damaged_day_begins_anew(string stored)
    {
        using var run = new ToolkitRun();
        // Stored before the service is fetched, so the service finds it whenever it loads the day.
        // A maximum of 2 at the end shows that the stored 9 is not taken over.
        PersistentData.Set("level", stored, "UserStatsDaily");
        var stats = run.Get<StatsService>();

        stats.Record("level", 2);

        Assert.Equal(2, stats.GetDailyMax("level"));
        Assert.Contains("StatsService.LoadDaily: corrupt daily blob for 'level'. Resetting.", run.Log);
    }

    [Fact]
    public void Only_what_happened_is_counted_and_told()
    {
        using var run = new ToolkitRun();
        var stats = run.Get<StatsService>();
        var heard = new List<string>();
        // The failing listener comes first: a plain call of the event would stop there and never
        // reach the second one.
        stats.StatRecorded += _ => throw new InvalidOperationException();
        stats.StatRecorded += heard.Add;

        // Without the check for zero and negative amounts the total would be 0 - 3 + 1 = -2.
        stats.Record("word", 0);
        stats.Record("word", -3);
        stats.Record("word", 1);

        Assert.Equal(["word"], heard);
        Assert.Equal(1, stats.GetLifetime("word"));
    }
}
