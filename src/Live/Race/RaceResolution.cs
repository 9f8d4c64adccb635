using System;

namespace Velk.Race;

public enum RaceResultState
{
    Ongoing = 0,
    PlayerWon = 1,
    PlayerLost = 2,

    /// <summary>Nobody arrived in time.</summary>
    Cancelled = 3,
}

/// <summary>How a race stands.</summary>
/// <param name="State">Whether it is decided.</param>
/// <param name="WinnerIndex">The lane of the boat that has won: 0 for the player, -1 for nobody.</param>
/// <param name="SampleEpoch">The moment at which the boats are shown: now, or that of the decision.</param>
/// <param name="PlayerRank">1 for the first.</param>
/// <param name="RemainingLevels">So many are left to the finish.</param>
public readonly record struct RaceResolution(RaceResultState State, int WinnerIndex, long SampleEpoch, int PlayerRank, int RemainingLevels)
{
    public bool IsDecided => State != RaceResultState.Ongoing;

    /// <summary>Where boats are shown to sail on from, for a player who saw them last at a moment.</summary>
    public long FromEpoch(long lastViewedEpoch) => IsDecided ? Math.Min(SampleEpoch, lastViewedEpoch) : lastViewedEpoch;
}

public enum RaceButtonState
{
    Hidden = 0,
    Prerace = 1,
    ActiveRace = 2,

    /// <summary>A race is left over on a day without races.</summary>
    TimeIsUp = 3,
}

/// <summary>What the menu shows of the race.</summary>
public readonly record struct RaceSnapshot
{
    public RaceButtonState ButtonState { get; init; }

    public bool RaceResolved { get; init; }

    public bool PlayerWon { get; init; }

    public bool EnoughTimeToStart { get; init; }

    /// <summary>0 while nobody can say.</summary>
    public int PlayerRank { get; init; }

    public TimeSpan TimeRemaining { get; init; }

    /// <summary>The wins of the day on the way to the last gift, from 0 to 1.</summary>
    public float CircularProgress { get; init; }
}

/// <summary>What is reported of a race that is over.</summary>
/// <param name="Status">1 for a win, else 0.</param>
/// <param name="LevelCount">The levels that the player had finished.</param>
/// <param name="BotLevels">The same for each of the others.</param>
/// <param name="DurationSeconds">From the start to the decision.</param>
/// <param name="WinRate">The results before, from which the others' speed came.</param>
/// <param name="FinishMultiplier">That speed.</param>
public sealed record RaceCompletionMetrics(int Status, int LevelCount, int[] BotLevels, int DurationSeconds, float WinRate, float FinishMultiplier);
