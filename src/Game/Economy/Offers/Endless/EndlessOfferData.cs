using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Economy.Offers.Endless;

/// <summary>How far the player has come with the train.</summary>
[JsonSerializable]
public sealed class EndlessOfferData
{
    /// <summary>How many gifts the meter has given, ever.</summary>
    public int TargetIndex;

    /// <summary>The period in which the wagons were claimed.</summary>
    public string PeriodKey = "";
    public int ClaimedCount;

    /// <summary>What was being paid for before that had a place of its own.</summary>
    public Dictionary<string, EndlessOfferPromise> Promises = [];
}

/// <summary>A wagon that is being paid for.</summary>
[JsonSerializable]
public sealed class EndlessOfferPromise
{
    public string PeriodKey = "";

    /// <summary>Its place in the train.</summary>
    public int StepIndex;
    public string Rewards = "";

    /// <summary>The payment is on its way.</summary>
    public bool IsPending;
}
