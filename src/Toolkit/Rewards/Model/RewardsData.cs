using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>How each kind of reward is shown, wherever it is won.</summary>
public sealed class RewardsData(params IReadOnlyList<RewardData> rows)
{
    public RewardData? GetRewardData(RewardType type) => rows.FirstOrDefault(row => row.Type == type);

    public IPictureSource? GetIcon(RewardType type) => GetRewardData(type)?.Icon;
}

/// <summary>How one kind of reward is shown, and how it leaves when it is claimed.</summary>
public sealed record RewardData(RewardType Type, IPictureSource? Icon, ClaimAnimType ClaimAnimType, TextFormatType TextFormatType)
{
    /// <summary>What flies to the counter: of a pile of coins, one coin.</summary>
    public IPictureSource? Piece { get => field ?? Icon; init; }

    /// <summary>The landscape on its stamp.</summary>
    public Vista Vista { get; init; } = Vista.Dune;
}

/// <summary>How a reward leaves its stamp.</summary>
public enum ClaimAnimType
{
    None = 0,

    /// <summary>It pops and shrinks where it is.</summary>
    Vanishing = 1,

    /// <summary>It flies into its counter, piece by piece.</summary>
    Projectile = 2,
}

/// <summary>How the amount of a reward is written.</summary>
public enum TextFormatType
{
    None = 0,
    Number = 1,
    Days = 2,

    /// <summary>In days, hours or minutes, whichever comes out even.</summary>
    Minutes = 3,
    Experience = 5,
}
