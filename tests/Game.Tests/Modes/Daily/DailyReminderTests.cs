/*
 * Runs a game, pauses it and lets ten days pass in hourly steps, then counts the reminders posted
 * about the daily puzzle.
 */
using System;
using System.Linq;
using Tervin.Trellan.General;
using Velk.Modes.Daily;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Modes.Daily;

public sealed class DailyReminderTests
{
    [Theory]
    [InlineData(17, false, 8)]
    [InlineData(19, false, 7)]
    [InlineData(17, true, 7)]
    public void Each_evening_of_a_week_reminds_of_a_puzzle_that_waits(int hour, bool isPlayed, int reminders)
    {
        using var game = new PlayedLevel(13, Tervin.Trellan.General.Scene.Menu);
        var host = game.Program.Host;
        host.SetClock(new DateTime(2026, 6, 15, hour, 0, 0, DateTimeKind.Utc));
        host.Run(1);
        if (isPlayed)
            game.Get<DailyPuzzleDataManager>().AddSun(DateExtension.Today, 1);

        host.Pause(true);
        // 240 hours outlast the week, so the counts also show that the reminders stop. From 17:00
        // eight are expected, but seven once that hour is 19:00 or the puzzle is played.
        for (var hours = 0; hours < 240; hours++)
        {
            host.Skip(TimeSpan.FromHours(1));
            host.Run(1.1);
        }
        Assert.Equal(reminders, host.Services.Notices.Count(static notice => notice.StartsWith("Today’s saying", StringComparison.Ordinal)));
    }
}
