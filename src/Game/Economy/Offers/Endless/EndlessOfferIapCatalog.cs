/*
 * Maps each wagon size to a product id and a default price, and builds from them consumable
 * products that report their size and transaction to one shared callback.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Monetization;

namespace Velk.Economy.Offers.Endless;

/// <summary>The three products that wagons sell.</summary>
public sealed class EndlessOfferIapCatalog(string prefix)
{
    /// <summary>
    /// Null and empty are both refused here, so GetProductId can rely on having a prefix.
    /// </summary>
    readonly string _prefix = prefix is { Length: > 0 } ? prefix : throw new ArgumentException("[EndlessOffer] IAP key prefix must be non-empty.", nameof(prefix));

    /// <summary>
    /// The switch binds tighter than the plus: Medium gives the prefix followed by endlessoffer2.
    /// Small and undefined values share the last arm.
    /// </summary>
    public string GetProductId(EndlessOfferIapSize size) => _prefix + size switch
    {
        EndlessOfferIapSize.Medium => "endlessoffer2",
        EndlessOfferIapSize.Large => "endlessoffer3",
        _ => "endlessoffer1",
    };

    /// <summary>In US dollars.</summary>
    public static float GetDefaultPrice(EndlessOfferIapSize size) => size switch
    {
        EndlessOfferIapSize.Medium => 3.99f,
        EndlessOfferIapSize.Large => 5.99f,
        _ => 1.99f,
    };

    public IReadOnlyList<TervinProduct> BuildProducts(Action<EndlessOfferIapSize, Transaction> onCompletedBuying) =>
        [.. Enum.GetValues<EndlessOfferIapSize>().Select(size => new TervinProduct(
            GetProductId(size), ProductType.Consumable, GetDefaultPrice(size), transaction => onCompletedBuying(size, transaction)))];
}
