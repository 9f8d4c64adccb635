using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;
using Velk.MissionCenter;

namespace Velk.Tests.Live;

/// <summary>
/// A player's weeks in the cities: busy days and missed ones, stamps taken or left, a look into another language, the program closed
/// over the end of a city, and now and then killed.
/// </summary>
sealed class TourYear(int seed) : PassingTime(seed, new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc), [Language.English], typeof(MissionCenterProjectInstaller))
{
    static readonly MissionCenterConfig Config = new();

    readonly HashSet<(string City, int Stage)> _due = [];

    public int Claimed { get; private set; }

    /// <summary>Stages that were reached and not taken when their city closed.</summary>
    public int Expired { get; private set; }

    /// <summary>What the player should have beyond what is there.</summary>
    public IReadOnlyDictionary<RewardType, int> Owed => CompareWith(_due.Select(static due => Config.Stages[due.Stage].Rewards));

    MissionCenterController Tour => Services.Get<MissionCenterController>();

    public void Live(int days)
    {
        for (var end = Now.AddDays(days); Now < end;)
        {
            var pace = Dice.Next(1, 6);
            foreach (var stat in new[] { "level", "hint", "daily_sun", "word", "butterfly", "coin+" })
                Services.Get<StatsService>().Record(stat, 1 + Dice.Next(stat is "word" or "coin+" ? 120 * pace : 6 * pace));
            if (Dice.Next(3) == 0)
                TakeStamps();
            if (Dice.Next(10) == 0)
                ChangeLanguage();
            if (Dice.Next(15) == 0)
                Kill();
            if (Dice.Next(12) == 0)
                StayAway(TimeSpan.FromDays(Dice.Next(1, 12)));
            else
                Pass(TimeSpan.FromHours(Dice.Next(2, 20)));
        }
        // In the language in which all of it was earned.
        if (Languages.Current != Language.English)
            ChangeLanguage();
    }

    protected override void Pass(TimeSpan time)
    {
        var tour = Tour.Snapshot();
        if (tour.EventKey != "" && Now + time >= new MissionCenterScheduler(Config).ParseEventStartFromKey(tour.EventKey).AddDays(Config.DurationDays))
        {
            for (var stage = 0; stage < MissionCenterConfig.STAGES && tour.CellsOf(stage).All(static cell => cell.RawProgress >= cell.Target); stage++)
                Expired += _due.Add((tour.EventKey, stage)) ? 1 : 0;
        }
        base.Pass(time);
    }

    void TakeStamps()
    {
        while (Tour.Snapshot().Cells.FirstOrDefault(static cell => cell.Claimable) is { Claimable: true } cell)
        {
            var city = Tour.Snapshot().EventKey;
            var result = Tour.ClaimCell(cell.Stage, cell.Slot);
            if (!result.StageCompleted)
                continue;
            Claimed++;
            _due.Add((city, cell.Stage));
            // Now and then the program ends before they have arrived on the counters.
            foreach (var reward in result.Bundle.Where(_ => Dice.Next(4) > 0))
                Run.Get<RewardsController>().Deliver(reward, reward.Count);
        }
    }
}
