/*
 * Checks the record of the daily puzzles: the compact text of a month, its merge with another
 * computer or the cloud, the manager that keeps suns, gifts and the last quote, the state sent to
 * listeners, and the rules for configured gifts. The merge and validation tests call their classes
 * directly. The others run the composed program from a fixed noon through Start and reach its
 * services through SceneServices, where the suns and gifts they enter decide what later reads and
 * refreshes report.
 */
using System;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Desktop;
using Velk.Modes.Daily;
using Xunit;

namespace Velk.Tests.Game.Modes.Daily;

public sealed class DailyRecordTests
{
    /// <summary>
    /// The middle of a month, so that 3 June is a past day in the same month as today.
    /// </summary>
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The first character holds the gifts taken as bits, which are joined; the others stand for
    /// days and keep the higher value. 30120 and 5013 give 3 | 5 = 7, then 0, 1, 3 and 0. The colon
    /// follows 9 in character order and so ranks above it. z11 has no valid first character and
    /// yields to the other text.
    /// </summary>
    [Theory]
    [InlineData("30120", "5013", "70130")]
    [InlineData("30120", "", "30120")]
    [InlineData("", "a01", "A01")]
    [InlineData("00:", "05", "05:")]        // a day may give more suns than there are digits
    [InlineData("z11", "412", "412")]
    public void Months_of_two_computers_keep_whatever_was_reached_on_either(string a, string b, string merged)
    {
        Assert.Equal(merged, DailyMonth.Merge(new(a), new(b)).Text, ignoreCase: true);
        // Swapping the sides must change nothing, or two computers could end with different
        // months.
        Assert.Equal(merged, DailyMonth.Merge(new(b), new(a)).Text, ignoreCase: true);
    }

    /// <summary>
    /// A server copy that is null or unreadable gives false and an empty result. A local copy in
    /// that state leaves the server's in force, with the reason told. Two readable copies give the
    /// months of both and the later quote date.
    /// </summary>
    [Theory]
    [InlineData(null, """{"M":{}}""", false, "")]
    [InlineData("""{"M":{"2605":"01"}}""", null, true, "No local value.")]
    [InlineData("null", """{"M":{}}""", false, "")]
    [InlineData("{broken", """{"M":{}}""", false, "")]
    [InlineData("""{"M":{}}""", "null", true, "Invalid local value.")]
    [InlineData("""{"M":{}}""", "{broken", true, "Invalid local value.")]
    [InlineData("""{"M":{"2605":"01"},"lr":"2026-05-01"}""", """{"M":{"2606":"02"},"lr":"2026-06-14"}""", true, "m:2605,2606 q:2026-06-14")]
    [InlineData("{}", "{}", true, "")]
    public void The_cloud_s_copy_is_merged_or_left(string? server, string? local, bool isStored, string reason)
    {
        Assert.Equal(isStored, new DailyPuzzleDataCombinator().Combine(server, local, out var final, out var said));
        Assert.Equal((reason, isStored), (said, final != ""));
    }

    /// <summary>
    /// The days merge to 02 either way, the higher of 2 and 1. The gift bits are not joined here
    /// but come from one side: 1 from the cloud or 3 from the local copy.
    /// </summary>
    [Theory]
    [InlineData(true, "102")]
    [InlineData(false, "302")]
    public void Gifts_that_were_taken_go_with_the_coins_that_remain(bool isCloudChosen, string month)
    {
        var combinator = new DailyPuzzleDataCombinator { IsCloudChosen = isCloudChosen };
        Assert.True(combinator.Combine("""{"M":{"2606":"102"}}""", """{"M":{"2606":"301"}}""", out var merged, out _));
        Assert.Contains($"\"2606\":\"{month}\"", merged);
    }

    [Fact]
    public void A_day_keeps_its_best_and_today_is_always_open()
    {
        using var program = Start();
        var data = new SceneServices().Get<DailyPuzzleDataManager>();
        var (third, today) = (new DateTime(2026, 6, 3), new DateTime(2026, 6, 15));

        Assert.Equal((false, true), (data.IsDayUnlocked(third), data.IsDayUnlocked(today)));
        data.UnlockDay(third);
        // Unlocking alone makes a day with zero suns, which adds nothing to the month.
        Assert.Equal((new(true, 0), true, 0), (data.GetDayData(third), data.IsDayUnlocked(third), data.GetMonthSunCount(third)));
        data.AddSun(third, 5);
        // A weaker second result leaves the 5 in place, so with today's 3 the month comes to 8.
        data.AddSun(third, 2);
        data.AddSun(today, 3);
        // Stages count from zero, so 1 and 3 set the bits 2 and 8, the mask 0b1010.
        data.ClaimReward(today, 1);
        data.ClaimReward(today, 3);
        Assert.Equal((5, 8, 0b1010), (data.GetDayData(third).SunsEarned, data.GetMonthSunCount(today), data.GetClaimedMask(today)));

        data.RecordCompletion(third, "Patience is a net too.", "The net mender");
        // An empty quote does not replace the last one. The quote that stays carries the date of
        // its puzzle, 3 June, and the real day on which it was solved.
        data.RecordCompletion(today, "", "Nobody");
        Assert.True(data.TryGetLastQuote(out var quote));
        Assert.Equal(new("Patience is a net too.", "The net mender", third, today), quote);
        Assert.True(data.IsRealDateToday);
    }

    [Fact]
    public void Everyone_hears_how_today_stands_and_when_a_new_day_begins()
    {
        using var program = Start();
        var scene = new SceneServices();
        var data = scene.Get<DailyPuzzleDataManager>();
        DailyPuzzleStateRefreshEvent? state = null;
        // A later refresh overwrites state, so the asserts read the latest one.
        scene.FollowEvent<DailyPuzzleStateRefreshEvent>(refresh => state = refresh);

        scene.Get<DailyPuzzleStateService>().RequestRefresh();
        Assert.False(state!.ShouldShow);

        // The fresh player has not come far enough for the daily puzzle to be shown; at level 13
        // it is.
        scene.Get<ProgressTracker>().StartLevel(13, 0);
        data.AddSun(DateExtension.Today, 10);
        scene.Get<DailyPuzzleStateService>().RequestRefresh();
        Assert.Equal((true, true, true), (state.ShouldShow, state.HasCompletedToday, state.HasClaimableReward));
        Assert.InRange(state.TimeUntilMidnight.TotalHours, 0, 24);

        // The next day lies in the same month, so an untaken gift would still be claimable after
        // midnight.
        data.ClaimReward(DateExtension.Today, 0);
        // Five minutes past midnight leaves 23 hours and 55 minutes, about 23.92. No refresh is
        // requested here: the service has to notice the new day by itself.
        DateExtension.TimeTravel(state.TimeUntilMidnight + TimeSpan.FromMinutes(5));
        program.Host.Run(1);
        Assert.Equal((true, false, false), (state.ShouldShow, state.HasCompletedToday, state.HasClaimableReward));
        Assert.InRange(state.TimeUntilMidnight.TotalHours, 23.8, 24);
    }

    /// <summary>
    /// Amounts must be above zero and rise from one gift to the next. Four gifts are accepted; five
    /// are refused, and so is an empty list.
    /// </summary>
    [Theory]
    [InlineData(true, 10, 30, 60, 120)]
    [InlineData(true, 1)]
    [InlineData(false)]
    [InlineData(false, 10, 10)]
    [InlineData(false, 0)]
    [InlineData(false, 1, 2, 3, 4, 5)]
    public void Only_gifts_that_can_be_reached_one_after_the_other_are_adopted(bool isValid, params int[] amounts)
    {
        var stages = amounts.Select(amount => new StageConfig { RequiredItems = amount, Rewards = "coin:1" }).ToArray();
        Assert.Equal(isValid, new DailyPuzzlePeriodAdapter().Validate(new DailyPuzzleConfig { Stages = stages }));
    }

    /// <summary>
    /// The caller disposes of the program. It has already run for a second when it is returned, so
    /// start-up is under way before a test asks for services.
    /// </summary>
    static HeadlessProgram Start()
    {
        var program = new HeadlessProgram(Composition.Create(), now: Noon);
        program.Host.Run(1);
        return program;
    }
}
