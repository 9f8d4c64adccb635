using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Race;

/// <summary>The race that the player is in. Moments are seconds since 1970, on the network's time.</summary>
[JsonSerializable]
public sealed class ActiveRaceData
{
    /// <summary>Names the race; the other boats are drawn from it.</summary>
    public string RaceId = "";

    public long StartEpoch;

    /// <summary>The level from which the player's way is counted; it moves along when levels are skipped.</summary>
    public int StartLevel;

    /// <summary>So many levels are to be finished.</summary>
    public int Goal;

    /// <summary>The player's level when it began; those of the others are made up from it.</summary>
    public int PlayerBaseLevel;

    /// <summary>The same for the player's points.</summary>
    public int PlayerBaseXp;

    /// <summary>When the player arrived; 0 until then.</summary>
    public long PlayerFinishEpoch;

    /// <summary>When each level was finished.</summary>
    public long[] PlayerLevelEpochs = [];

    /// <summary>Up to here the player has seen the race.</summary>
    public long LastViewedEpoch;

    public bool HasBeenViewed;

    /// <summary>Whether the player's win has been counted.</summary>
    public bool ResultConsumed;

    /// <summary>Whether the player has seen who won.</summary>
    public bool WinnerRevealShown;

    /// <summary>The others need so many times as long as usual.</summary>
    public float BotFinishMultiplier = 1;

    /// <summary>The share of races won lately, in percent, which that follows from; -1 without any.</summary>
    public float BotFinishWinRate = -1;
}

/// <summary>The last results, the oldest first.</summary>
[JsonSerializable]
public sealed class RaceHistoryData
{
    /// <summary>Whether the player has won.</summary>
    public List<bool> Outcomes = [];
}

/// <summary>What the player has won on one day.</summary>
[JsonSerializable]
public sealed class RacePeriodData
{
    public int Wins;

    /// <summary>A bit for each stage whose gift was given.</summary>
    public int ClaimedMask;
}
