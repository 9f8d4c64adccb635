/*
 * Checks the weekly event from its calendar to its gifts. The scheduler and the settings validator
 * are called directly, without a game. The other tests start a PlayedLevel at noon on a Saturday,
 * while an event is running, and reach the controller, the stored item count and the collector
 * through it. Items found in words raise the stored count, the count makes stages claimable, and
 * claimed gifts end in the final inventory.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Velk.Board.Session;
using Velk.Tests.Game.Board;
using Velk.WeeklyEvent;
using Xunit;

namespace Velk.Tests.Live;

public sealed class WeeklyEventTests
{
    /// <summary>
    /// The rows sit on both sides of the changes: an event runs from Friday 11:00 to Monday 11:00
    /// and stays Ended until Thursday 11:00, when the next is announced. The exact minute belongs
    /// to the new state. The key names the Friday of the start and moves on with the announcement,
    /// not with the start.
    /// </summary>
    [Theory]
    [InlineData("2026-06-11 10:59", "Ended", "260605", "2026-06-11 11:00")]   // a Thursday
    [InlineData("2026-06-11 11:00", "Announcement", "260612", "2026-06-12 11:00")]
    [InlineData("2026-06-12 09:00", "Announcement", "260612", "2026-06-12 11:00")]
    [InlineData("2026-06-12 11:00", "Active", "260612", "2026-06-15 11:00")]
    [InlineData("2026-06-15 10:59", "Active", "260612", "2026-06-15 11:00")]
    [InlineData("2026-06-15 11:00", "Ended", "260612", "2026-06-18 11:00")]
    public void An_event_is_announced_runs_and_ends_every_week(string now, string state, string key, string nextChange)
    {
        var (scheduler, moment) = (new WeeklyEventScheduler(new()), DateTime.Parse(now, CultureInfo.InvariantCulture));

        Assert.Equal((state, key), (scheduler.GetState(moment).ToString(), scheduler.GetEventKey(moment)));
        Assert.Equal(DateTime.Parse(nextChange, CultureInfo.InvariantCulture), scheduler.GetNextTransition(moment));
    }

    /// <summary>
    /// Refused are, among others, two stages with the same n, an n of zero, a stage without a
    /// reward or an unknown one, imin above imax, and a duration longer than the week. Day 7 fails
    /// because the days of the week are numbered 0 to 6.
    /// </summary>
    [Theory]
    [InlineData("""{"day":"saturday","dur":2,"lvl":5}""", true)]
    [InlineData("""{"stages":[{"n":60,"r":"coin:1"},{"n":60,"r":"coin:1"}]}""", false)]
    [InlineData("""{"stages":[{"n":0,"r":"coin:1"}]}""", false)]
    [InlineData("""{"stages":[{"n":1}]}""", false)]
    [InlineData("""{"stages":[null]}""", false)]
    [InlineData("""{"imin":4,"imax":3}""", false)]
    [InlineData("""{"imax":2147483647}""", false)]
    [InlineData("""{"dur":8}""", false)]
    [InlineData("""{"day":7}""", false)]
    [InlineData("""{"ahb":168}""", true)]
    [InlineData("""{"ahb":1776000000}""", false)]
    [InlineData("""{"stages":[{"n":1,"r":"gold:5"}]}""", false)]
    public void Settings_that_cannot_work_are_refused(string json, bool isValid) =>
        Assert.Equal(isValid, new WeeklyEventPeriodAdapter().Validate(QuasselJson.Deserialize<WeeklyEventConfig>(json)));

    [Fact]
    public void What_is_found_in_a_level_counts_and_its_gift_is_given_once_also_when_the_power_fails()
    {
        using var level = new PlayedLevel(level: 40, now: new DateTime(2026, 4, 18, 12, 0, 0, DateTimeKind.Utc));
        var (weekly, data, collector) = (level.Get<WeeklyEventController>(), level.Get<WeeklyEventDataManager>(), level.Get<WeeklyEventItemCollector>());
        // The stored count starts at 59, so that the few finds of this one level are enough to
        // make the first stage claimable.
        data.AddCollectedItems(weekly.EventKey, 59);
        level.Program.Host.Run(4);
        var carriers = level.Session.Level.Words.Where(word => collector.EventWords.Contains(word.Word)).ToList();
        Assert.InRange(carriers.Count, 2, 5);

        foreach (var word in carriers)
        {
            level.Find(word);
            level.Program.Host.Run(1.5);
        }
        // The level counts from zero while the stored total goes on from 59: three carriers give 3
        // and 62.
        Assert.Equal((carriers.Count, 59 + carriers.Count), (collector.CollectedThisLevel, data.GetCollectedItems("260417")));
        Assert.Equal($"{carriers.Count}", Scenes.Find<WeeklyEventItemCounterView>()!.CounterText.Text);

        Assert.Equal(2, weekly.Claim("260417", 0, "stage_").Count);
        // The power fails right after the claim, with no time in between for the gift to arrive on
        // screen.
        level.CutPower();
        // The controller is fetched again because the earlier one belongs to the program before
        // the cut. The stage must be remembered as claimed, while its coins must be there all the
        // same.
        Assert.Equal(-1, level.Get<WeeklyEventController>().NextClaimableStage);
        Assert.Empty(level.Get<WeeklyEventController>().Claim("260417", 0, "stage_"));
        Assert.Equal(280, level.Get<FinalInventory>().Get<CoinInventoryItem>());
    }

    [Fact]
    public void A_level_always_hides_the_same_finds_and_its_best_words_carry_them_first()
    {
        using var level = new PlayedLevel(level: 40, now: new DateTime(2026, 4, 18, 12, 0, 0, DateTimeKind.Utc));
        var collector = level.Get<WeeklyEventItemCollector>();
        // One-letter words let a choice be written as a string, whose length is the number of
        // finds. C and F, at the indexes 2 and 5, are the best words.
        LevelWordInfo[] words = [.. "ABCDEFGH".Select(static (letter, i) => new LevelWordInfo($"{letter}", IsBestWord: i is 2 or 5))];
        var choices = new HashSet<string>();
        for (var number = 30; number < 60; number++)
        {
            collector.Setup(number, words);
            // Sorted, because only the set of words matters and not the order in which it is
            // listed.
            var chosen = string.Concat(collector.EventWords.Order());
            collector.Setup(number, words);
            Assert.Equal(chosen, string.Concat(collector.EventWords.Order()));
            Assert.InRange(chosen.Length, 2, 5);
            Assert.Contains("C", chosen);
            Assert.Contains("F", chosen);
            choices.Add(chosen);
        }
        // At least ten different choices in thirty levels show that the level's number has a say;
        // a fixed choice would give one.
        Assert.InRange(choices.Count, 10, 30);
    }

    [Fact]
    public void The_popup_hands_out_the_gifts_one_by_one_and_opens_by_itself_once_in_each_phase()
    {
        using var menu = new PlayedLevel(level: 40, scene: Tervin.Trellan.General.Scene.Menu, now: new DateTime(2026, 4, 18, 12, 0, 0, DateTimeKind.Utc));
        var (host, weekly) = (menu.Program.Host, menu.Get<WeeklyEventController>());
        menu.Get<WeeklyEventDataManager>().AddCollectedItems(weekly.EventKey, 130);
        weekly.SendEvent(new WeeklyEventOpenCommand("button", "menu"));
        host.Run(1);
        // 130 items are enough for two stages, so the button is pressed twice, and each time the
        // gift popup must be dismissed before the next round.
        for (var gift = 0; gift < 2; gift++)
        {
            Scenes.Find<WeeklyEventView>()!.ShownButton.OnSubmit();
            host.Run(5);
            Scenes.Find<GiftPopupView>()!.Object.GetInChildren<Tervin.Palvo.View.Button>()!.OnSubmit();
            host.Run(5);
        }
        Assert.Equal(330, menu.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Equal(-1, weekly.NextClaimableStage);

        menu.Enter();
        host.Run(2);
        // The event was opened in this phase already, so coming back to the menu must not open it
        // again.
        Assert.Null(Scenes.Find<WeeklyEventView>());
        // Four days later the next one is announced.
        host.Skip(TimeSpan.FromDays(5));
        // Five days after Saturday noon is Thursday noon, an hour into the next announcement and
        // so a new phase.
        menu.Enter();
        host.Run(2);
        // The day's wheel had its turn first.
        host.Press(Key.Escape);
        host.Run(2);
        Assert.NotNull(Scenes.Find<WeeklyEventView>());
    }
}
