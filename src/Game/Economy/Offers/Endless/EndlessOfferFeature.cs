/*
 * Registers the offer with its toggle and installers, and splits its stored keys by the data
 * manager's two domains: progress travels, promised payments stay.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Economy.Offers.Endless;

/// <summary>The train of gifts and offers that never ends.</summary>
public static class EndlessOfferFeature
{
    public static readonly Feature Record = new("EndlessOffer")
    {
        IsOn = static toggles => toggles.EndlessOffer,
        Project = [typeof(EndlessOfferProjectInstaller)],
        Menu = [typeof(EndlessOfferMenuInstaller)],
        StoredKeys = new() { Travelling = ["EndlessOffer/*"], Staying = ["EndlessOfferPayments/*"] },
    };
}
