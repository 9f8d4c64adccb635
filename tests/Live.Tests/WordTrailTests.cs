/*
 * Follows the word trail from its calendar to its payout. The first tests ask the scheduler, the
 * settings check and the notification planner directly, with no program running. The others start
 * a level or the menu at a fixed time, push progress into the controller, and let the host's time
 * run so that popups open and gifts fly. What the player ends up with is then read from the
 * inventories, for a reward must arrive whether the popup closes, the trail ends or the scene
 * changes meanwhile.
 */
using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Velk.Tests.Game.Board;
using Velk.WordTrail;
using Xunit;

namespace Velk.Tests.Live;

public sealed class WordTrailTests
{
    /// <summary>
    /// At this hour the second trail of the week has run for one hour and the third follows it
    /// directly. On a Thursday the pause until Monday would come next, and a test that waits for
    /// the next trail would find none.
    /// </summary>
    static readonly DateTime Tuesday = new(2026, 4, 14, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// A key is the date of the Monday on which the week began, then the number of the trail from
    /// 0, or -1 for the pause. The week turns at 11:00, so a minute earlier on Monday 5 January
    /// still belongs to 251229.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 10:59", "251229_-1", "2026-01-05 11:00")]   // a Monday
    [InlineData("2026-01-05 11:00", "260105_0", "2026-01-06 11:00")]
    [InlineData("2026-01-08 10:59", "260105_2", "2026-01-08 11:00")]
    [InlineData("2026-01-08 11:00", "260105_-1", "2026-01-12 11:00")]
    public void Three_trails_follow_each_other_every_week(string now, string key, string nextChange)
    {
        var (scheduler, moment) = (new WordTrailScheduler(new()), DateTime.Parse(now, CultureInfo.InvariantCulture));

        Assert.Equal(key, scheduler.GetEventKey(moment));
        Assert.Equal(DateTime.Parse(nextChange, CultureInfo.InvariantCulture), scheduler.GetNextTransition(moment));
        // Outside an active trail the key ends in -1 and names no trail whose end could be
        // compared.
        if (scheduler.GetState(moment) == WordTrailState.Active)
            Assert.Equal(scheduler.GetNextTransition(moment), scheduler.EventEndOf(key));
    }

    /// <summary>
    /// Seven trails of 24 hours fill the 168 hours of a week exactly; eight would need 192. The row
    /// with 2147483647 guards the multiplication: doubled in 32 bits it wraps to -2, which a mere
    /// upper limit would let through.
    /// </summary>
    [Theory]
    [InlineData("""{"evdur":24,"rep":7}""", true)]
    [InlineData("""{"evdur":24,"rep":8}""", false)]
    [InlineData("""{"evdur":2147483647,"rep":2}""", false)]
    [InlineData("""{"hr":24}""", false)]
    [InlineData("""{"stages":[{"n":5,"r":"coin:1"}]}""", true)]
    [InlineData("""{"stages":[{"n":0,"r":"coin:1"}]}""", false)]
    [InlineData("""{"stages":[]}""", false)]
    public void Settings_that_cannot_work_are_refused(string json, bool isValid) =>
        Assert.Equal(isValid, new WordTrailPeriodAdapter().Validate(QuasselJson.Deserialize<WordTrailConfig>(json)));

    /// <summary>
    /// The number is what is still missing: 15 - 12 = 3 words, or 0 once a reward can be taken.
    /// </summary>
    [Theory]
    [InlineData(false, 0, null)]   // nobody has looked at the trail today
    [InlineData(true, 12, "word_trail_progress 3")]
    [InlineData(true, 15, "word_trail_reward 0")]
    public void Whoever_looked_at_the_trail_today_is_told_what_waits(bool isEngaged, int words, string? expected)
    {
        var plan = WordTrailNotificationPlanner.BuildPlan(
            new WordTrailSnapshot { EngagedToday = isEngaged, HasClaimableReward = words >= 15, CollectedProgress = words, NextStageRequired = 15 }, WordTrailState.Active);

        Assert.Equal(expected, plan == null ? null : $"{plan.Reason} {plan.WordCount}");
    }

    [Fact]
    public void Found_words_lead_up_the_trail_and_count_twice_for_a_while_after_its_first_reward()
    {
        // The first reward is due at 5 words, so 4 are given beforehand and the word found next
        // completes it.
        using var level = new PlayedLevel(level: 40, now: Tuesday);
        level.Program.Host.Run(4);
        var trail = level.Get<WordTrailController>();
        trail.AddProgress(4);
        var words = level.Session.Level.Words;
        level.Find(words[0]);
        Assert.Equal((5, true), (trail.Snapshot().CollectedProgress, trail.Snapshot().HasClaimableReward));

        // Claiming starts the time in which words count double: 5 + 2 = 7. Six minutes later it is
        // over, and the third word adds 1.
        level.Get<WordTrailAdmin>().ClaimAllRewards();
        level.Find(words[1]);
        Assert.Equal(7, trail.Snapshot().CollectedProgress);
        level.Program.Host.Skip(TimeSpan.FromMinutes(6));
        level.Find(words[2]);
        Assert.Equal(8, trail.Snapshot().CollectedProgress);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(0.3)]   // closed while most of it is still on its way
    public void Everything_that_was_reached_arrives_however_the_popup_closes(double seconds)
    {
        using var menu = new PlayedLevel(level: 40, scene: Tervin.Trellan.General.Scene.Menu, now: Tuesday);
        var (host, trail) = (menu.Program.Host, menu.Get<WordTrailController>());
        trail.AddProgress(1000);
        Open();
        var view = Scenes.Find<WordTrailView>()!;
        view.ShownButton.OnSubmit();
        host.Run(seconds);
        view.CloseButton.OnSubmit();
        host.Run(2);

        // Coins must have reached the final inventory, with none left in the immediate one.
        var (final, waiting) = (menu.Get<FinalInventory>(), menu.Get<ImmediateInventory>());
        Assert.Equal((500, 7, 0), (final.Get<CoinInventoryItem>(), final.Get<HintInventoryItem>(), waiting.Get<CoinInventoryItem>()));
        // The tolerance of 0.3 minutes, 18 seconds, covers the time that the host has run since
        // the claim.
        Assert.Equal(15, final.GetRemainingTime<TimedDoubleTrailProgressItem>().TotalMinutes, 0.3);

        // And it can be opened again, with nothing left to take.
        Open();
        Assert.True(Scenes.Find<WordTrailView>()!.ActionButton.IsActive);

        // The popup needs the second that runs here to appear, so look for the view only
        // afterwards.
        void Open()
        {
            trail.SendEvent(new WordTrailOpenCommand("button", "menu"));
            host.Run(1);
        }
    }

    [Fact]
    public void The_next_trail_begins_unmarked_while_gifts_of_the_last_one_fly()
    {
        using var menu = new PlayedLevel(level: 40, scene: Tervin.Trellan.General.Scene.Menu, now: Tuesday);
        var (host, trail) = (menu.Program.Host, menu.Get<WordTrailController>());
        trail.AddProgress(1000);
        trail.SendEvent(new WordTrailOpenCommand("button", "menu"));
        host.Run(1);
        var view = Scenes.Find<WordTrailView>()!;
        view.ShownButton.OnSubmit();
        // Jumps to the very end of the trail while the gifts claimed a moment ago are still under
        // way, so they land in the time of the next one.
        host.Skip(trail.Snapshot().TimeRemainingExact);
        host.Run(8);

        Assert.True(trail.IsActive);
        Assert.DoesNotContain(view.StageCards, static card => card.ClaimedIcon.Object.Active);
    }

    [Fact]
    public void What_still_flies_when_the_level_is_left_arrives_without_complaints()
    {
        using var level = new PlayedLevel(level: 40, now: Tuesday);
        var host = level.Program.Host;
        host.Run(4);
        level.Win();
        level.Get<WordTrailController>().AddProgress(1000);
        level.Get<WordTrailController>().SendEvent(new WordTrailOpenCommand("button", "game"));
        host.Run(1);
        Scenes.Find<WordTrailView>()!.ShownButton.OnSubmit();
        // Short enough that gifts are still in the air when their scene is taken away.
        host.Run(0.3);
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        host.Run(3);

        Assert.Equal(500, level.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.DoesNotContain(level.Program.Lines, static line => line.Kind is LogKind.Error or LogKind.Exception);
    }

    [Fact]
    public void A_tester_who_begins_anew_is_paid_anew()
    {
        using var menu = new PlayedLevel(level: 40, scene: Tervin.Trellan.General.Scene.Menu, now: Tuesday);
        var (trail, admin) = (menu.Get<WordTrailController>(), menu.Get<WordTrailAdmin>());
        for (var i = 0; i < 2; i++)
        {
            trail.AddProgress(15);
            admin.ClaimAllRewards();
            admin.ResetCurrentEvent();
        }

        // The 250 coins count once, the 25 for each pass. If the reset left the reward marked as
        // claimed, the sum would stop at 275.
        Assert.Equal(250 + 2 * 25, menu.Get<FinalInventory>().Get<CoinInventoryItem>());
    }
}
