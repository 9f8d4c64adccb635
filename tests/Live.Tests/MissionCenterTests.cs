/*
 * Tests the weekly mission city, from its calendar and settings up to the running game. The
 * calendar and settings tests call the scheduler or the adapter directly; most others start a
 * PlayedLevel in the menu on a fixed Monday, fill and claim missions through services or the
 * view's buttons, and then run, skip or restart the program. Payment is read from the inventories
 * and progress from the controller's snapshots. Time must pass between a press and its check,
 * since stamps and rewards take a while to arrive.
 */
using System;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Items;
using Tervin.Trellan.Statistics;
using Velk.Desktop;
using Velk.MissionCenter;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Live;

public sealed class MissionCenterTests
{
    /// <summary>
    /// One hour after a city opens at 11:00, so that almost the whole opening, until Friday 11:00,
    /// lies ahead.
    /// </summary>
    static readonly DateTime Monday = new(2026, 12, 14, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// A city is open from Monday 11:00 up to, but not including, Friday 11:00. While closed, the
    /// key, city and loop are already those of the coming Monday. The count starts with the week of
    /// 2019-12-30: 2026-12-14 is 363 weeks later, and 363 = 72 * 5 + 3 gives loop 72, city 3.
    /// </summary>
    [Theory]
    [InlineData("2019-12-30 11:00", true, "191230", 0, 0, "2020-01-03 11:00")]
    [InlineData("2020-02-03 12:00", true, "200203", 0, 1, "2020-02-07 11:00")]
    [InlineData("2026-12-14 10:59", false, "261214", 3, 72, "2026-12-14 11:00")]
    [InlineData("2026-12-18 10:59", true, "261214", 3, 72, "2026-12-18 11:00")]
    [InlineData("2026-12-18 11:00", false, "261221", 4, 72, "2026-12-21 11:00")]
    public void Every_week_the_next_of_five_cities_opens(string time, bool isOpen, string key, int city, int loop, string nextChange)
    {
        var (scheduler, now) = (new MissionCenterScheduler(new()), DateTime.Parse(time, CultureInfo.InvariantCulture));

        Assert.Equal(
            (isOpen, key, city, loop, DateTime.Parse(nextChange, CultureInfo.InvariantCulture)),
            (scheduler.GetState(now) == MissionCenterState.Active, scheduler.GetEventKey(now), scheduler.GetCityIndex(now), scheduler.GetLoopIndex(now),
                scheduler.GetNextTransition(now)));
    }

    /// <summary>
    /// A level alone is enough, so what the JSON leaves out must come from usable defaults. The
    /// last row has one stage with a single mission and four null stages, which must give false and
    /// not an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"lvl":30}""", true)]
    [InlineData("""{"dur":8}""", false)]
    [InlineData("""{"hr":24}""", false)]
    [InlineData("""{"stages":[]}""", false)]
    [InlineData("""{"stages":[{"c":[{"k":"word","t":1,"p":1}]},null,null,null,null]}""", false)]
    public void Settings_that_cannot_work_are_refused(string json, bool isValid) =>
        Assert.Equal(isValid, new MissionCenterPeriodAdapter().Validate(QuasselJson.Deserialize<MissionCenterConfig>(json)));

    /// <summary>
    /// One stage of the default settings gets a misspelt reward type; that alone must make the
    /// whole config invalid.
    /// </summary>
    [Fact]
    public void No_stage_may_pay_nothing()
    {
        var config = new MissionCenterConfig();
        config.Stages[2].Rewards = "cion:75";
        Assert.False(new MissionCenterPeriodAdapter().Validate(config));
    }

    /// <summary>
    /// The view is closed after the given seconds, at different points of the claim animation. The
    /// outcome must not depend on that moment: same coins, same next stage.
    /// </summary>
    [Theory]
    [InlineData(12)]
    [InlineData(0.3)]   // left while the last stamps fly
    [InlineData(1.8)]   // left as the reward opens
    public void A_finished_stage_brings_its_reward_whenever_the_city_is_left(double seconds)
    {
        using var menu = new PlayedLevel(level: 30, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        var (host, tour) = (menu.Program.Host, menu.Get<MissionCenterController>());
        menu.Get<MissionCenterAdmin>().FillActiveStageTasks();
        var view = Open(menu);
        foreach (var row in view.Rows)
            row.ClaimButton.OnSubmit();
        host.Run(seconds);
        view.CloseButton.OnSubmit();
        host.Run(3);
        // Escape closes whatever is still open, such as a reward that came up after the view was
        // closed.
        for (var i = 0; i < 3; i++)
            host.Press(Key.Escape);
        host.Run(3);

        // All coins must have reached the final inventory, with none left waiting in the immediate
        // one.
        Assert.Equal((275, 0), (menu.Get<FinalInventory>().Get<CoinInventoryItem>(), menu.Get<ImmediateInventory>().Get<CoinInventoryItem>()));
        Assert.Equal((1, 0, 30), (tour.Snapshot().ActiveStageIndex, tour.Snapshot().StampCurrent, tour.Snapshot().StampThreshold));
        // The first row now belongs to the second stage, whose missions nobody has filled.
        Assert.False(Open(menu).Rows[0].ClaimButton.interactable);
    }

    /// <summary>
    /// The view counts stamps as they land, not as they are claimed. Row 0 is claimed in an earlier
    /// visit, rows 1 to 3 together, and row 4 0.6 seconds later. At 1.2 seconds the first four rows
    /// make 20 while the last 5 stamps still fly; 0.6 seconds later they are in, and it says 25.
    /// </summary>
    [Fact]
    public void Who_leaves_while_stamps_fly_sees_the_next_stage_finished_only_when_all_have_landed()
    {
        using var menu = new PlayedLevel(level: 30, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        var host = menu.Program.Host;
        menu.Get<MissionCenterAdmin>().FillActiveStageTasks();
        var view = Open(menu);
        view.Rows[0].ClaimButton.OnSubmit();
        host.Run(0.3);
        view.CloseButton.OnSubmit();
        host.Run(1);

        view = Open(menu);
        foreach (var slot in new[] { 1, 2, 3 })
            view.Rows[slot].ClaimButton.OnSubmit();
        host.Run(0.6);
        view.Rows[4].ClaimButton.OnSubmit();
        host.Run(0.6);
        Assert.True(Says("20/25"));
        host.Run(0.6);
        Assert.True(Says("25/25"));

        bool Says(string stamps) => view.Object.AllInChildren<Label>().Any(label => label.Text == stamps);
    }

    /// <summary>
    /// With 0 days the clock stops at the closing on Friday 11:00; 3 more days lead to Monday
    /// 11:00, when the next city opens.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]   // the computer slept until the next one was there
    public void A_city_that_closes_while_the_gift_of_its_last_stage_is_open_leaves_with_it(int days)
    {
        using var menu = new PlayedLevel(level: 30, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        var (host, tour) = (menu.Program.Host, menu.Get<MissionCenterController>());
        // All stages but the last are claimed through the controller. The last is only filled, so
        // that its claims go through the view below and its gift is on screen when the city
        // closes. STAGES also bounds the slots, since a stage has as many missions as there are
        // stages.
        for (var stage = 0; stage < MissionCenterConfig.STAGES; stage++)
        {
            menu.Get<MissionCenterAdmin>().FillActiveStageTasks();
            for (var slot = 0; stage < MissionCenterConfig.STAGES - 1 && slot < MissionCenterConfig.STAGES; slot++)
                tour.ClaimCell(stage, slot);
        }
        foreach (var row in Open(menu).Rows)
            row.ClaimButton.OnSubmit();
        host.Run(3);
        host.Skip(tour.Snapshot().TimeRemainingExact + TimeSpan.FromDays(days));
        for (var i = 0; i < 3; i++)
        {
            host.Run(3);
            host.Press(Key.Escape);
        }
        host.Run(3);

        Assert.Null(Scenes.Find<MissionCenterView>());
        Assert.DoesNotContain(menu.Program.Lines, static line => line.Kind == LogKind.Exception);
    }

    /// <summary>
    /// The profile holds the screen, so the automatic opening has to wait behind it. The city
    /// closes in the meantime, and once Escape has closed the profile, the waiting popup must be
    /// dropped.
    /// </summary>
    [Fact]
    public void A_city_that_closes_before_its_popup_has_its_turn_is_not_shown()
    {
        using var menu = new PlayedLevel(level: 30, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        var host = menu.Program.Host;
        menu.Get<Velk.Profile.ProfileViewController>().Open(forceOpen: false, queuePriority: 0);
        host.Run(1);
        menu.Get<MissionCenterController>().SendEvent(new MissionCenterOpenCommand("auto", "menu"));
        host.Skip(menu.Get<MissionCenterController>().Snapshot().TimeRemainingExact);
        host.Run(1);
        host.Press(Key.Escape);
        host.Run(3);

        Assert.Null(menu.Get<Tervin.Trellan.General.ScreenTracker>().ActiveScreen);
        Assert.DoesNotContain(menu.Program.Lines, static line => line.Kind == LogKind.Exception);
    }

    /// <summary>
    /// Claiming through the data manager goes past the controller, so the claims are stored but
    /// nothing is paid, as if the program had ended in between. The first restart must pay the 275
    /// coins and the second must add nothing. A RewardedMask of 1 marks stage 0 alone.
    /// </summary>
    [Fact]
    public void A_stage_that_was_claimed_whole_and_never_paid_is_paid_at_the_next_start()
    {
        using var menu = new PlayedLevel(level: 30, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        for (var slot = 0; slot < MissionCenterConfig.STAGES; slot++)
            menu.Get<MissionCenterDataManager>().ClaimCell(menu.Get<MissionCenterController>().Snapshot().EventKey, stage: 0, slot);
        for (var i = 0; i < 2; i++)
        {
            menu.Restart();
            Assert.Equal((275, 1), (menu.Get<FinalInventory>().Get<CoinInventoryItem>(), menu.Get<MissionCenterController>().Snapshot().RewardedMask));
        }
    }

    [Fact]
    public void Whatever_feature_a_game_lacks_each_stage_has_five_missions_that_somebody_counts()
    {
        using var program = new HeadlessProgram(Composition.Create());
        var game = ActiveGameConfig.Instance;
        var whole = game.RuntimeConfig;
        // Tries the game without each single feature and, through the appended empty list, without
        // any. Each round starts from the saved whole config, so gaps don't add up from one round
        // to the next.
        foreach (var features in Features.All.Select(static missing => Features.All.Where(feature => feature != missing)).Append([]))
        {
            game.SetRuntimeConfig(whole with { Features = [.. features] });
            var stages = new MissionCenterConfig().Stages;
            SpareMissions.FillIn(stages);
            // Missions that the game doesn't count drop out and equal ones fall together, so five
            // can remain only if all five are counted and different.
            Assert.All(stages, stage => Assert.Equal(MissionCenterConfig.STAGES, stage.Cells.Select(static cell => cell.StatKey).Where(game.RuntimeConfig.Counts).Distinct().Count()));
        }
    }

    [Fact]
    public void Only_what_is_done_in_the_city_counts_and_later_stages_wait()
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu, now: Monday);
        var (tour, stats) = (menu.Get<MissionCenterController>(), menu.Get<StatsService>());
        // These 50 words come before the level that opens the city and must not show up in the
        // progress below.
        stats.Record("word", 50);
        Assert.False(tour.Snapshot().ShouldShowButton);
        menu.Get<Tervin.Trellan.Progress.ProgressAdvanceService>().AdvanceCurrentLevel();
        Assert.True(tour.Snapshot().ShouldShowButton);
        stats.Record("word", 100);

        var words = tour.Snapshot().Cells.Where(static cell => cell.StatKey == "word").ToArray();
        // Progress stops at the mission's goal of 40 while the raw count goes on to 100. The later
        // stage's mission sees the same 100 words but stays locked.
        Assert.Equal((40, 100, true), (words[0].Progress, words[0].RawProgress, words[0].Claimable));
        Assert.Equal((100, false, true), (words[1].Progress, words[1].Claimable, words[1].Locked));
        Assert.Equal(0, tour.Snapshot().Cells[0].RawProgress);
        // A locked stage refuses a claim, and a mission can be claimed only once.
        Assert.False(tour.ClaimCell(1, 4).Claimed);
        Assert.True(tour.ClaimCell(0, 4).Claimed);
        Assert.False(tour.ClaimCell(0, 4).Claimed);

        // Were the totals of the beginning lost, counting begins anew; otherwise nothing would count until the city closes.
        stats.ClearSnapshot("mission_center");
        // The 150 words recorded so far must not come back as progress: the count is 0, and then
        // exactly the 7 new ones.
        Assert.Equal(0, tour.Snapshot().Cells[4].RawProgress);
        stats.Record("word", 7);
        Assert.Equal(7, tour.Snapshot().Cells[4].RawProgress);
    }

    [Fact]
    public void Each_stage_that_was_claimed_or_seen_to_its_end_is_paid_exactly_once()
    {
        using var year = new TourYear(seed: 11);
        year.Live(days: 120);

        // Makes sure that the year held enough claims, closings and kills to mean something.
        // Another seed or length can trip this without any payment being wrong; the message gives
        // the four counts.
        Assert.True(year is { Claimed: > 8, Expired: > 1, Kills: > 1, LanguageChanges: > 3 }, $"{year.Claimed} {year.Expired} {year.Kills} {year.LanguageChanges}");
        Assert.All(year.Owed, static owed => Assert.Equal(0, owed.Value));
    }

    /// <summary>
    /// Opens the city as its button would and gives the view a second to appear. Call it again
    /// after closing, as the earlier view is no longer the one on screen.
    /// </summary>
    static MissionCenterView Open(PlayedLevel menu)
    {
        menu.Get<MissionCenterController>().SendEvent(new MissionCenterOpenCommand("button", "menu"));
        menu.Program.Host.Run(1);
        return Scenes.Find<MissionCenterView>()!;
    }
}
