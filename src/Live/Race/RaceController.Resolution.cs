using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.General;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>Who is ahead, and who has won.</summary>
public sealed partial class RaceController
{
    /// <summary>A rounding error makes nobody faster.</summary>
    const float SamePlace = 0.0001f;

    /// <summary>The share of the way that the player has done, from 0 to 1.</summary>
    public float PlayerProgress => Math.Clamp((float)ComputeMetric(ActiveRace), 0, 1);

    /// <summary>How the race stands; asking may make the others faster or slower.</summary>
    public RaceResolution ResolveRace()
    {
        if (ActiveRace is not { } race)
            return default;
        var (now, deadline) = (NowEpoch, DeadlineOf(race));
        var (winner, finish) = FindWinner(race, Math.Min(now, deadline));
        if (winner < 0 && now < deadline)
        {
            _provider.Evaluate(ComputeMetric(race), now);
            (winner, finish) = FindWinner(race, now);
        }
        var (state, sample) = winner switch
        {
            0 => (RaceResultState.PlayerWon, finish),
            > 0 => (RaceResultState.PlayerLost, finish),
            _ when now < deadline => (RaceResultState.Ongoing, now),
            _ => (RaceResultState.Cancelled, deadline),
        };
        return new(state, winner, sample, ComputeRank(sample), Math.Max(0, race.Goal + race.StartLevel - CurrentLevel));
    }

    /// <summary>Catches up on levels that were finished while nobody knew the time.</summary>
    public void ReconcileWithTrustedTime() => RecordLevelProgress();

    /// <summary>The share of the way that the player had done at a moment.</summary>
    public float PlayerProgressAt(long epoch) => ActiveRace is { } race ? RacePlayerTrack.ProgressAt(race.PlayerLevelEpochs, race.Goal, epoch) : 0;

    /// <summary>What the menu shows.</summary>
    public RaceSnapshot Snapshot()
    {
        var result = HasActiveRace && _timer.IsServerTime ? ResolveRace() : default;
        var lastStage = _config.Stages is [.., var last] ? last.RequiredItems : 0;
        return new()
        {
            ButtonState = !ShouldShowButton ? RaceButtonState.Hidden
                : !HasActiveRace ? RaceButtonState.Prerace
                : IsRaceDay ? RaceButtonState.ActiveRace : RaceButtonState.TimeIsUp,
            RaceResolved = result.IsDecided,
            PlayerWon = result.State == RaceResultState.PlayerWon,
            EnoughTimeToStart = HasEnoughTimeToStart,
            PlayerRank = result.PlayerRank,
            TimeRemaining = TimeRemaining,
            CircularProgress = lastStage <= 0 ? 0 : Math.Min(1, (float)Today.Wins / lastStage),
        };
    }

    /// <summary>A moment as the clock on the player's wall shows it.</summary>
    internal static DateTime ToLocal(long epoch) => DateExtension.FromUtc(EpochUtil.FromEpochSeconds(epoch));

    long DeadlineOf(ActiveRaceData race)
    {
        var deadline = DateTime.SpecifyKind(_scheduler.GetRaceDeadline(ToLocal(race.StartEpoch)), DateTimeKind.Unspecified);
        // Not converted: the clock may jump over this very hour.
        return EpochUtil.ToEpochSeconds(deadline - Clock.Zone.GetUtcOffset(deadline));
    }

    /// <summary>The first to arrive by a moment, and when: 0 for the player, who wins a tie, 1 and on for the others, -1 for nobody.</summary>
    (int Index, long Finish) FindWinner(ActiveRaceData race, long now)
    {
        var (winner, best) = (-1, long.MaxValue);
        if (race.PlayerFinishEpoch > 0 && race.PlayerFinishEpoch <= now)
            (winner, best) = (0, race.PlayerFinishEpoch);
        for (var bot = 0; bot < _provider.BotCount; bot++)
        {
            var finish = _provider.GetFinishEpoch(bot);
            if (finish <= now && finish < best)
                (winner, best) = (bot + 1, finish);
        }
        return (winner, best);
    }

    int ComputeRank(long epoch)
    {
        var player = PlayerProgressAt(epoch);
        return 1 + Enumerable.Range(0, _provider.BotCount).Count(bot => _provider.GetProgressAt(bot, epoch) > player + SamePlace);
    }

    double ComputeMetric(ActiveRaceData? race) => race is { Goal: > 0 } ? Math.Clamp((double)(CurrentLevel - race.StartLevel) / race.Goal, 0, 1) : 0;
}
