using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>What a popup with rewards says, and who hears how it goes. Whatever is shown has been granted before.</summary>
public abstract record BaseClaimPopupModel
{
    public string HeaderText { get; init; } = "";

    public string BodyText { get; init; } = "";

    public IReadOnlyList<RewardItemData> RewardItems { get; init; } = [];

    /// <summary>The popup stands there; nothing has been collected yet.</summary>
    public Action? OnClaim { get; init; }

    /// <summary>All rewards have arrived. Also called when they were delivered without a popup.</summary>
    public Action? OnClose { get; init; }

    /// <summary>A part of a reward has landed. Usually <see cref="RewardsController.Deliver"/>.</summary>
    public Action<RewardItemData, int>? OnChunkDelivered { get; init; }
}

/// <summary>Rewards on a card.</summary>
public sealed record RewardClaimPopupModel : BaseClaimPopupModel
{
    /// <summary>Somebody who brings the rewards.</summary>
    public IPictureSource? GuestImage { get; init; }

    public RewardPopupViewType RewardPopupViewType { get; init; }
}

/// <summary>Rewards that jump out of a gift box.</summary>
public sealed record GiftClaimPopupModel : BaseClaimPopupModel
{
    /// <summary>Stands on the screen already and is brought into the popup.</summary>
    public GiftBoxBase? GiftBoxBase { get; init; }
}

/// <summary>Where the text of a card with rewards stands.</summary>
public enum RewardPopupViewType
{
    Standard = 0,
    BodyTextUnderItems = 1,
}
