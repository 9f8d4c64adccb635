using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Purchases;

/// <summary>A product: what it costs, what the buyer gets, and how the shop presents it.</summary>
public sealed record IAPConfig
{
    /// <summary>The product's id in the store.</summary>
    public required string ProductId { get; init; }

    /// <summary>In US dollars; shown until the store tells its own price.</summary>
    public required float DefaultPrice { get; init; }

    public int MinimumLevel { get; init; }

    public required IAPType Type { get; init; }

    public IReadOnlyList<IAPConsumableItem> ConsumableItems { get; init; } = [];

    public IReadOnlyList<IAPNonConsumableItem> NonConsumableItems { get; init; } = [];

    public bool HasNoAds { get; init; }

    public bool HasPro { get; init; }

    public string DisplayName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>The key of the badge's text.</summary>
    public string BadgeText { get; init; } = "";

    public IPictureSource? Icon { get; init; }

    /// <summary>The landscape behind its icon.</summary>
    public Vista Vista { get; init; } = Vista.Dune;

    public IPictureSource? Badge { get; init; }
}

/// <summary>An amount that every purchase adds to the inventory; the type is an inventory item's.</summary>
public sealed record IAPConsumableItem(Type ItemType, int Amount);

/// <summary>A stored switch that a purchase turns on for good.</summary>
public sealed record IAPNonConsumableItem(string Key, string Domain);
