using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Rewards;
using Velk.WeeklyEvent;
using Velk.WordTrail;

namespace Velk.Tests.Live;

/// <summary>
/// A player's weeks with both events: some days are busy and some are missed, gifts are taken or left, the language changes, and now
/// and then the program is killed.
/// </summary>
sealed class LiveYear(int seed) : PassingTime(
    seed, new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc), [Language.Turkish, Language.English], typeof(WeeklyEventProjectInstaller), typeof(WordTrailProjectInstaller))
{
    /// <summary>What was collected in each event of each language; the program itself forgets old ones.</summary>
    readonly Dictionary<(string Event, Language Language, string Key), int> _collected = [];

    public int TakenByHand { get; private set; }

    public int StagesReached => Reached().Count();

    /// <summary>What the reached stages hold beyond what the player has: nothing, if each was paid once.</summary>
    public IReadOnlyDictionary<RewardType, int> Owed => CompareWith(Reached());

    WeeklyEventController Weekly => Services.Get<WeeklyEventController>();

    WordTrailController Trail => Services.Get<WordTrailController>();

    public void Live(int days)
    {
        for (var end = Now.AddDays(days); Now < end;)
        {
            // Sometimes the player stays away for weeks.
            Pass(Dice.Next(40) == 0 ? TimeSpan.FromDays(Dice.Next(7, 30)) : TimeSpan.FromHours(Dice.Next(2, 20)));
            if (Dice.Next(12) == 0)
                ChangeLanguage();
            PlayLevels();
            if (Dice.Next(3) == 0)
                TakeGifts();
            if (Dice.Next(15) == 0)
                Kill();
        }
    }

    /// <summary>Whatever still runs comes to its end, in each language.</summary>
    public void LetAllEnd()
    {
        Pass(TimeSpan.FromDays(15));
        ChangeLanguage();
        ChangeLanguage();
    }

    protected override void Kill()
    {
        // A record that was begun in the last moment is lost with what it held.
        var latest = _collected.Keys.Where(record => record.Language == Languages.Current).GroupBy(static record => record.Event).Select(static records => records.MaxBy(static record => record.Key));
        foreach (var record in latest.ToArray())
            _collected.Remove(record);
        base.Kill();
        Remember();
    }

    void PlayLevels()
    {
        if (Weekly.State == WeeklyEventState.Active)
            Services.Get<WeeklyEventDataManager>().AddCollectedItems(Weekly.EventKey, Dice.Next(90));
        Trail.AddProgress(Dice.Next(120));
        Remember();
    }

    void TakeGifts()
    {
        var rewards = new List<RewardItemData>();
        while (Weekly.NextClaimableStage is >= 0 and var stage)
            rewards.AddRange(Weekly.Claim(Weekly.EventKey, stage, "stage_"));
        rewards.AddRange(Trail.ClaimAllRewards().SelectMany(static claim => claim.Rewards));
        TakenByHand += rewards.Count;
        // Now and then the program ends before they have arrived on the counters.
        if (Dice.Next(4) > 0)
            rewards.ForEach(reward => Run.Get<RewardsController>().Deliver(reward, reward.Count));
    }

    /// <summary>The last moments before a kill may be lost; what is paid must agree with what came back.</summary>
    void Remember()
    {
        foreach (var (key, record) in Services.Get<WeeklyEventDataManager>().All)
            _collected[("weekly", Languages.Current, key)] = record.CollectedItems;
        foreach (var (key, record) in Services.Get<WordTrailDataManager>().All)
            _collected[("trail", Languages.Current, key)] = record.CollectedProgress;
    }

    IEnumerable<string> Reached()
    {
        var (weekly, trail) = (new WeeklyEventConfig(), new WordTrailConfig());
        foreach (var ((name, _, _), count) in _collected)
        {
            var stages = name == "weekly"
                ? weekly.Stages.Where(stage => stage.RequiredItems <= count).Select(static stage => stage.Rewards)
                : Enumerable.Range(0, trail.Stages.Length).Where(stage => trail.GetCumulativeRequired(stage) <= count).Select(trail.RewardsOf);
            foreach (var rewards in stages)
                yield return rewards;
        }
    }
}
