using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Velk.Profile;
using Velk.Race;
using Xunit;

namespace Velk.Tests.Live;

/// <summary>
/// A player who sails race after race, while days end, the language changes, the network goes and the program is killed. Whatever
/// happens, the boats must go on where they were.
/// </summary>
sealed class RaceSeason(int seed, int secondsPerLevel) : PassingTime(
    seed, new(2026, 3, 1, 20, 0, 0, DateTimeKind.Utc), [Language.Turkish, Language.English],
    typeof(ProfileServicesInstaller), typeof(RaceProjectInstaller), typeof(RaceGameInstaller))
{
    readonly Dictionary<(Language, string Day), int> _wins = [];

    /// <summary>The levels played in each race, by its name.</summary>
    readonly Dictionary<string, int> _sailed = [];

    public int Races { get; private set; }

    public int Wins { get; private set; }

    /// <summary>What the stages of all days hold beyond what the player has: nothing, if each was paid once.</summary>
    public int CoinsOwed => CompareWith(
        from wins in _wins.Values
        from stage in new RaceConfig().Stages
        where wins >= stage.RequiredItems
        select stage.Rewards)[RewardType.Coin];

    RaceController Race => Services.Get<RaceController>();

    RaceProvider Others => Services.Get<RaceProvider>();

    /// <summary>All that tells one race from another, and where its boats are.</summary>
    string Picture => Race.ActiveRace is not { } race ? ""
        : $"{race.RaceId} {race.StartLevel} {string.Join(',', race.PlayerLevelEpochs)} "
        + string.Join(' ', Enumerable.Range(0, Others.BotCount).Select(bot => $"{Others.GetBotNick(bot)}:{Others.GetFinishEpoch(bot)}"));

    public void Sail(int races, bool isQuiet = false)
    {
        for (var end = Races + races; Races < end;)
        {
            if (!Race.HasActiveRace)
                Race.CreateRace();
            PlayLevel();
            if (!isQuiet)
                Disturb();
            // Nobody watches all the time.
            if (isQuiet || Dice.Next(3) == 0)
                Look();
        }
    }

    /// <summary>The last day ends, in each language.</summary>
    public void EndDay()
    {
        Pass(TimeSpan.FromDays(1));
        ChangeLanguage();
        ChangeLanguage();
    }

    protected override void OnStarted()
    {
        for (var i = 0; i < 1200 && !DateTimeAPI.IsServerBased; i++)
            Run.Host.Frames();
        Assert.True(DateTimeAPI.IsServerBased);
    }

    /// <summary>The boats are safe at any moment, and not only after a while.</summary>
    protected override void Settle()
    {
    }

    void PlayLevel()
    {
        Pass(TimeSpan.FromSeconds(secondsPerLevel * (0.6 + 0.8 * Dice.NextDouble())));
        Run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();
        var race = Race.ActiveRace!;
        _sailed[race.RaceId] = _sailed.GetValueOrDefault(race.RaceId) + 1;
    }

    /// <summary>Sees how the race stands, takes what is there, and sails on.</summary>
    void Look()
    {
        var result = Race.ResolveRace();
        var isFreshWin = Race.CommitResult(result);
        Assert.Equal(result.State == RaceResultState.PlayerWon, isFreshWin);
        Assert.False(Race.CommitResult(result));
        if (!result.IsDecided)
            return;
        Races++;
        if (isFreshWin)
        {
            Wins++;
            Assert.InRange(_sailed[Race.ActiveRace!.RaceId], Race.ActiveRace.Goal, int.MaxValue);
            var day = (Languages.Current, Services.Get<RaceAdmin>().PeriodKey);
            _wins[day] = _wins.GetValueOrDefault(day) + 1;
            Assert.Equal(_wins[day], Race.Today.Wins);
        }
        // Some gifts are left, and arrive by themselves when the day is over.
        while (Dice.Next(4) > 0 && Race.ClaimableStage is >= 0 and var stage)
            Race.ClaimStage(stage);
        Race.CreateRace();
    }

    void Disturb()
    {
        var before = Picture;
        switch (Dice.Next(60))
        {
            case 0 or 1:
                Kill();
                Assert.Equal(before, Picture);
                break;
            case 2 or 3:
                ChangeLanguage();
                break;
            case 4:
                Network.IsReachable = !Network.IsReachable;
                break;
            case 5:
                Pass(TimeSpan.FromHours(Dice.Next(1, 30)));
                break;
            case 6 or 7:
                // As with a gift code.
                var progress = Run.Get<ProgressTracker>();
                PersistentData.SaveTogether(() => progress.SkipToLevel(progress.CurrentLevel + Dice.Next(1, 20)));
                break;
        }
    }
}
