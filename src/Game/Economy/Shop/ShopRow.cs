using System.Collections.Generic;

namespace Velk.Economy.Shop;

/// <summary>A row of the shop's list.</summary>
public abstract record ShopRow<T>;

/// <summary>One product over the full width.</summary>
public sealed record SingleRow<T>(T Config) : ShopRow<T>;

/// <summary>Up to three small products side by side.</summary>
public sealed record OneThirdRow<T>(IReadOnlyList<T> Configs) : ShopRow<T>;
