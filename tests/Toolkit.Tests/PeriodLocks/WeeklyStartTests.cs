/*
 * Checks how a moment is traced back to the start of its week and how that start becomes a key and
 * a date again.
 */
using System;
using System.Globalization;
using Tervin.Trellan.PeriodLocks;
using Xunit;

namespace Velk.Tests.Toolkit.PeriodLocks;

public sealed class WeeklyStartTests
{
    [Theory]
    [InlineData("2026-06-12 10:59", "260605")]   // Friday, a minute too early
    [InlineData("2026-06-12 11:00", "260612")]
    [InlineData("2026-06-18 23:59", "260612")]
    [InlineData("2027-01-01 09:00", "261225")]
    public void A_week_begins_on_its_day_at_its_hour(string now, string key)
    {
        // On Friday, 1 January 2027, at 9:00 the hour has not come yet, so the week is still that
        // of 25 December.
        var start = WeeklyStart.Latest(DayOfWeek.Friday, 11, DateTime.Parse(now, CultureInfo.InvariantCulture));

        Assert.Equal((key, 11), (WeeklyStart.KeyOf(start), start.Hour));
        // What follows the six digits, such as _2, does not change the day.
        Assert.Equal(start.Date, WeeklyStart.DayOf(key + "_2"));
    }

    [Fact]
    public void A_name_that_means_nothing_was_over_long_ago() => Assert.Equal(DateTime.MinValue, WeeklyStart.DayOf("2613xx"));
}
