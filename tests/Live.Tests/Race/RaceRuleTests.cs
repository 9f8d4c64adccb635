/*
 * Pins the rules of a race without a running program: how boats move, when a race ends, which
 * settings are accepted, and how levels and names are noted. The boats come from a
 * BotSimulationEngine, which takes a seed, a start epoch, the settings and a resolver that gives
 * each boat its target; Targets below plays that last part with plain arithmetic. Many expected
 * values are written out as numbers, so a change in the order or kind of random draws fails here
 * even if the result still looks sensible.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Quassel.Tools;
using Velk.Profile;
using Velk.Race;
using Velk.Race.Bots;
using Xunit;

namespace Velk.Tests.Live;

public sealed class RaceRuleTests
{
    /// <summary>
    /// Shared by several tests as the log of a race in which no boat has changed its pace, so no
    /// test may add entries to it.
    /// </summary>
    static readonly BotSimulationData Untouched = new();

    [Fact]
    public void The_same_race_has_the_same_boats_everywhere()
    {
        var engine = new BotSimulationEngine(BotProvider.DeriveSeed("1700000000"), 0, new RaceBotConfig(new()), new Targets());

        Assert.Equal([3, 3, 4, 2], engine.Bots.Select(static bot => (int)bot.Level));
        // These are exact results for one seed. Two players with the same race must see the same
        // boats, so a new number here means that races already under way would change.
        Assert.Equal([1162, 1015, 785, 1236], engine.Bots.Select(bot => engine.FinishEpoch(bot.Index, Untouched)));
        Assert.Equal((765964251, 18652613), (BotProvider.DeriveSeed("none"), BotProvider.DeriveSeed("")));
    }

    [Theory]
    [InlineData(BotCurveShape.Linear, 250, 250)]
    [InlineData(BotCurveShape.LateHeavy, 500, 250)]
    [InlineData(BotCurveShape.EarlyHeavy, 500, 750)]
    public void Boats_spread_their_way_as_the_settings_say(BotCurveShape shape, long now, long score)
    {
        var engine = new BotSimulationEngine(1, 0, new RaceBotConfig(new() { CurveShape = shape }), new Targets(1000));

        // Finish and target are both 1000, so time and score read as thousandths. Half way,
        // LateHeavy has a quarter of the score (0.5 squared) and EarlyHeavy three quarters, while
        // start and finish are the same for each shape.
        Assert.Equal((0, score, 1000), (engine.ScoreAt(0, 0, Untouched), engine.ScoreAt(0, now, Untouched), engine.ScoreAt(0, 1000, Untouched)));
    }

    [Theory]
    [InlineData(1, 1000 - 100)]   // half way, with 500 left: a fifth of that is saved
    [InlineData(3, 1000 - 250)]
    [InlineData(-1, 1000 + 100)]
    [InlineData(-3, 1000 + 250)]
    public void A_lead_makes_the_others_faster_and_a_lag_slower(int tier, long finish)
    {
        var engine = new BotSimulationEngine(1, 0, new RaceBotConfig(new()), new Targets(1000));
        var log = new BotSimulationData { ReanchorEpochs = [500], ReanchorTiers = [tier] };

        // The change at epoch 500 touches only the way that is left. Tier 1 takes 100 off the
        // remaining 500, tier 3 takes 250, and negative tiers add as much. The score at 500 itself
        // stays 500, so a boat does not jump when its pace changes.
        Assert.Equal((finish, 500), (engine.FinishEpoch(0, log), engine.ScoreAt(0, 500, log)));
    }

    /// <summary>
    /// The steps differ between the two directions: a gap of 0.45 gives tier 2, but -0.45 only tier
    /// -1.
    /// </summary>
    [Theory]
    [InlineData(0.3, 1)]
    [InlineData(0.45, 2)]
    [InlineData(0.04, 0)]
    [InlineData(0.2, 0)]
    [InlineData(-0.45, -1)]
    public void Only_a_gap_worth_the_name_changes_anything(double gap, int tier) => Assert.Equal(tier, new RaceBotConfig(new()).GapEffect.SignedTier(gap));

    /// <summary>
    /// A day starts at startHour, so 04:59 still belongs to the 13th and 05:00 to the 14th. With no
    /// free day in the week the race ends 15 days after its first day began: the 13th leads to the
    /// 28th.
    /// </summary>
    [Theory]
    [InlineData("2025-03-14 04:59", 5, "250313", "1111111", "2025-03-28")]
    [InlineData("2025-03-14 05:00", 5, "250314", "1111111", "2025-03-29")]
    [InlineData("2025-03-12 20:00", 0, "250312", "1111110", "2025-03-15")]   // a Wednesday; Saturdays are free
    public void A_race_ends_with_the_next_free_day(string now, int startHour, string key, string days, string deadline)
    {
        var scheduler = new RaceScheduler(new() { StartHour = startHour, ScheduleDays = [.. days.Select(static day => day == '1')] });
        var moment = DateTime.Parse(now, CultureInfo.InvariantCulture);

        Assert.Equal(key, scheduler.GetPeriodKey(moment));
        Assert.Equal(DateTime.Parse(deadline, CultureInfo.InvariantCulture).AddHours(startHour), scheduler.GetRaceDeadline(moment));
        // The adapter has only the key to go by and must reach the same end of the day as the
        // scheduler does from the moment.
        Assert.Equal(scheduler.GetCurrentPeriodEnd(moment), new RacePeriodAdapter().PeriodEndOf(new() { StartHour = startHour }, key));
    }

    /// <summary>
    /// An empty object keeps the defaults, which must pass. In the row with two values of
    /// 2000000000 the sum is 4000000000, more than an int holds, so adding them as ints would wrap
    /// below zero.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{"days":[true]}""", false)]
    [InlineData("""{"target":2147483647}""", false)]
    [InlineData("""{"minPeriod":0}""", false)]
    [InlineData("""{"minPeriod":31}""", false)]
    [InlineData("""{"stages":[{"n":1,"r":"coin:1"},{"n":1,"r":"coin:1"}]}""", false)]
    [InlineData("""{"stages":[{"n":0,"r":"coin:1"}]}""", false)]
    [InlineData("""{"stages":[{"n":1,"r":"gold:5"}]}""", false)]
    [InlineData("""{"curve":3}""", false)]
    [InlineData("""{"spd":[null]}""", false)]
    [InlineData("""{"dda":[{"win":50,"mul":1e30}]}""", false)]
    [InlineData("""{"bots":[{"l":2,"n":2000000000},{"l":2,"n":2000000000}]}""", false)]
    [InlineData("""{"bots":[{"l":2,"n":3}]}""", false)]
    [InlineData("""{"bots":[{"l":2,"n":3},{"l":5,"n":1}]}""", true)]
    public void Settings_that_cannot_work_are_refused(string json, bool isValid) =>
        Assert.Equal(isValid, new RacePeriodAdapter().Validate(QuasselJson.Deserialize<RaceConfig>(json)));

    [Fact]
    public void Levels_that_are_noted_late_share_one_moment_and_none_ever_moves()
    {
        // Two of five levels are noted, so the three missing ones get the present epoch, 400. A
        // lower count removes nothing, and a count of 9 stops at the goal of 7.
        Assert.Equal([100, 200, 400, 400, 400], RacePlayerTrack.Append([100, 200], done: 5, goal: 7, now: 400));
        Assert.Equal([100, 200, 300], RacePlayerTrack.Append([100, 200, 300], done: 2, goal: 7, now: 400));
        Assert.Equal(7, RacePlayerTrack.Append([], done: 9, goal: 7, now: 400).Length);
        // A little is forgiven for rounding: 0.99986 of 7 is 6.99902 and counts as 7, but 0.999 of
        // 7 is 6.993 and stays 6.
        Assert.Equal((6, 7), (RaceLevelMath.LevelsCompleted(0.999f, 7), RaceLevelMath.LevelsCompleted(0.99986f, 7)));
    }

    [Fact]
    public void Names_come_from_the_lists_and_stay()
    {
        var names = new NicknameProvider(new Dictionary<string, string>
        {
            ["english"] = " Maria|F \r\nLee|x\n\n|m\nTheLongestNameOfAll|m\nTom|m",
            ["german"] = "Uwe|m\nHeike|f",
        });
        BotName[] drawn = [.. Enumerable.Range(1, 300).Select(seed => names.GetBotName(seed, 1))];

        // Spaces, line ends and the case of the letter do not matter, and Lee stays despite an
        // unknown letter. The blank line, the entry without a name and the name of 19 letters are
        // dropped.
        Assert.Equal(["Heike", "Lee", "Maria", "Tom", "Uwe"], drawn.Select(static name => name.Name).Distinct().Order());
        Assert.All(drawn.Where(static name => name.Name is "Maria" or "Heike"), static name => Assert.Equal(Gender.Female, name.Gender));
        // The lists do not share the draws evenly: a half for each would give about 150 of 300 and
        // fail.
        Assert.InRange(drawn.Count(static name => name.Name is "Uwe" or "Heike"), 70, 130);
        Assert.Equal(drawn, Enumerable.Range(1, 300).Select(seed => names.GetBotName(seed, 1)));
    }

    [Fact]
    public void The_same_opponents_are_guests_everywhere() =>
        Assert.Equal([-438746703, 1247563741, 512487412, 1713525015], Enumerable.Range(0, 4).Select(static index => BotProvider.GuestSeed(1967141009, index)));

    /// <summary>All arrive at one moment, or as in a race with the usual settings.</summary>
    sealed class Targets(long? finish = null) : IBotTargetResolver
    {
        /// <summary>
        /// Without a fixed finish, strength sets the arrival: 0 gives 1800, 0.5 gives 1200 and 1
        /// gives 600. The target score is 1000 in either case.
        /// </summary>
        public BotTarget Resolve(int botIndex, float strength) => new(finish ?? 1800 - (long)(1200f * strength), 1000);
    }
}
