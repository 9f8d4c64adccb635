using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Opens the offer to end the ads.</summary>
public sealed class RemoveAdsOpenCommand : Event;

/// <summary>The offer is another one now.</summary>
public sealed class RemoveAdsStateRefreshEvent(RemoveAdsState state) : Event
{
    public RemoveAdsState State => state;
}

/// <summary>Runs until a discount ends.</summary>
public sealed class RemoveAdsDiscountTimer : UpdatingTimer;
