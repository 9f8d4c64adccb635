/*
 * Checks the extensions that turn a moment into keys for its day, week and month, and the shifted
 * clock that testers control. The key and week tests are plain calculations on fixed dates. The
 * last test needs a ToolkitRun, because DateExtensionAdmin is one of its services and changes the
 * static offset that DateExtension adds to the time.
 */
using System;
using System.Globalization;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Time;

public sealed class DateExtensionTests
{
    /// <summary>
    /// 1 January 2024 is a Monday, so 7 January is day 7 of week 1 and 8 January is day 1 of week
    /// 2. 31 December stays in its own year as week 53 and does not become week 1 of the next.
    /// </summary>
    [Theory]
    [InlineData("2024-03-05 00:00", "5-3-2024", "10|2024", "3.2024", 2)]
    [InlineData("2024-12-31 23:59", "31-12-2024", "53|2024", "12.2024", 2)]
    [InlineData("2024-01-01 12:00", "1-1-2024", "1|2024", "1.2024", 1)]
    [InlineData("2024-01-07 23:59", "7-1-2024", "1|2024", "1.2024", 7)]
    [InlineData("2024-01-08 00:00", "8-1-2024", "2|2024", "1.2024", 1)]
    public void Days_weeks_and_months_have_keys_that_no_computer_s_settings_change(string date, string day, string week, string month, int dayOfWeek)
    {
        var before = CultureInfo.CurrentCulture;
        // Its calendar has other years, and its numbers may have other digits.
        CultureInfo.CurrentCulture = new CultureInfo("ar-SA");
        try
        {
            var time = DateTime.Parse(date, CultureInfo.InvariantCulture);
            Assert.Equal((day, week, month, dayOfWeek), (time.GetDayKey(), time.GetWeekKey(), time.GetMonthKey(), time.GetDayOfWeek()));
        }
        finally
        {
            // The culture belongs to the thread and not to this test, so it is put back even when
            // the assertion throws.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void All_moments_of_a_day_have_one_number() =>
        Assert.Equal(new DateTime(2024, 3, 5).GetDayLongKey(), new DateTime(2024, 3, 6).AddTicks(-1).GetDayLongKey());

    /// <summary>
    /// Weeks run from Monday to Sunday and are cut at the month's ends. May 2024 begins with the
    /// five days from Wednesday 1 to Sunday 5, and April ends with only Monday 29 and Tuesday 30.
    /// </summary>
    [Theory]
    [InlineData("2024-05-01", true, false)]    // a Wednesday
    [InlineData("2024-05-05", true, false)]
    [InlineData("2024-05-06", false, false)]
    [InlineData("2024-05-27", false, true)]
    [InlineData("2024-04-30", false, true)]    // in the week of 1 May, but not its month
    public void The_first_and_last_weeks_of_a_month_may_be_short(string date, bool isFirst, bool isLast)
    {
        // The evening hour shows that the time of day plays no part.
        var time = DateTime.Parse(date, CultureInfo.InvariantCulture).AddHours(20);

        Assert.Equal((isFirst, isLast), (time.IsFirstWeekOfMonth(), time.IsLastWeekOfMonth()));
    }

    [Fact]
    public void A_tester_changes_one_part_of_the_offset_and_all_features_follow()
    {
        using var run = new ToolkitRun();
        var admin = run.Get<DateExtensionAdmin>();
        DateExtension.TimeTravel(new TimeSpan(2, 3, 10, 30));

        admin.Hours = 5;

        // Only the hours are replaced, 3 by 5; days and minutes stay, and the 30 seconds are
        // dropped.
        Assert.Equal(new TimeSpan(2, 5, 10, 0), DateExtension.TimeTravelled);
        var before = DateExtension.UtcNow;
        admin.Reset();
        // The two readings differ by exactly the offset only because the run's clock stands still
        // while no frames run.
        Assert.Equal(new TimeSpan(2, 5, 10, 0), before - DateExtension.UtcNow);

        // Extreme values must be held within bounds: added as they are, they would go beyond the
        // years a DateTime can hold.
        admin.Days = int.MaxValue;
        Assert.InRange(DateExtension.Now.Year, 2100, 2200);
        admin.Hours = int.MinValue;
        Assert.InRange(DateExtension.Now.Year, 1900, 2000);
    }
}
