using System;
using Tervin.Quassel.Tools;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Economy.Offers.Endless;

/// <summary>When the train runs, what its wagons carry and what fills its gift.</summary>
[JsonSerializable]
public sealed class EndlessOfferConfig
{
    [JsonAlias("periods")]
    public EndlessOfferPeriodConfig[] Periods =
    [
        new() { StartDay = DayOfWeek.Monday, DurationDays = 4, Steps = EndlessOfferDefaults.Chain("hint", "magnet_hint") },
        new() { StartDay = DayOfWeek.Friday, DurationDays = 3, Steps = EndlessOfferDefaults.Chain("magnet_hint", "hint") },
    ];

    /// <summary>One after the other, and then from the first again.</summary>
    [JsonAlias("gifts")]
    public EndlessOfferGiftConfig[] Gifts =
    [
        new() { Target = 20, Rewards = "rocket:3|coin:40" },
        new() { Target = 40, Rewards = "coin:50|hint:1|magnet_hint:1" },
        new() { Target = 30, Rewards = "coin:50|rocket:5" },
        new() { Target = 50, Rewards = "coin:250" },
        new() { Target = 30, Rewards = "hint:1|magnet_hint:1" },
        new() { Target = 20, Rewards = "coin:50|hint:1" },
    ];

    [AlwaysLive]
    [JsonAlias("lvl")]
    public int MinLevel = 22;
}

/// <summary>A part of every week, in local time.</summary>
[JsonSerializable]
public sealed class EndlessOfferPeriodConfig
{
    [JsonAlias("day")]
    public DayOfWeek StartDay = DayOfWeek.Monday;

    [JsonAlias("hr")]
    public int StartHour;

    [JsonAlias("dur")]
    public int DurationDays = 4;

    [JsonAlias("steps")]
    public EndlessOfferStepConfig[]? Steps;
}

/// <summary>A wagon.</summary>
[JsonSerializable]
public sealed class EndlessOfferStepConfig
{
    [JsonAlias("r")]
    public string? Rewards;

    [JsonAlias("ct")]
    public EndlessOfferClaimType ClaimType;

    [JsonAlias("size")]
    public EndlessOfferIapSize IapSize;
}

/// <summary>What the full meter gives.</summary>
[JsonSerializable]
public sealed class EndlessOfferGiftConfig
{
    [JsonAlias("t")]
    public int Target;

    [JsonAlias("r")]
    public string? Rewards;
}

/// <summary>What a wagon costs.</summary>
public enum EndlessOfferClaimType
{
    Free = 0,

    /// <summary>A video.</summary>
    Rewarded = 1,

    /// <summary>Money.</summary>
    Iap = 2,
}

/// <summary>Which of the three prices a wagon has.</summary>
public enum EndlessOfferIapSize
{
    Small = 0,
    Medium = 1,
    Large = 2,
}
