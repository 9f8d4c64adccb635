using System;

namespace Velk.Progression.Voyage;

/// <summary>What it costs to buy a lost status back.</summary>
public static class VoyageRecoverPricing
{
    public static int Compute(long deficit, VoyageRecoverConfig recover)
    {
        var price = Math.Ceiling(deficit * (double)recover.CoinPerVoyage);
        return price < recover.MinPrice ? recover.MinPrice : (int)Math.Min(price, recover.MaxPrice);
    }
}
