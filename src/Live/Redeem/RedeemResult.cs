using System.Collections.Generic;
using Tervin.Trellan.Rewards;
using Velk.Progression.Redeem;

namespace Velk.Redeem;

public enum RedeemError
{
    Invalid = 0,
    AlreadyUsed = 1,
    General = 2,
}

/// <summary>A level to which a code takes the player.</summary>
public readonly record struct LevelGrant(int Target);

/// <summary>What became of a code.</summary>
public sealed record RedeemResult
{
    public bool IsSuccess { get; private init; }

    /// <summary>Why there is no gift.</summary>
    public RedeemError Error { get; private init; }

    public IReadOnlyList<RewardItemData> Bundle { get; private init; } = [];

    public LevelGrant? Level { get; private init; }

    public DailyGrant? Daily { get; private init; }

    public static RedeemResult Fail(RedeemError error) => new() { Error = error };

    public static RedeemResult Success(IReadOnlyList<RewardItemData>? bundle, LevelGrant? level, DailyGrant? daily) =>
        new() { IsSuccess = true, Bundle = bundle ?? [], Level = level, Daily = daily };
}
