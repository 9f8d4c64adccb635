using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Offers.Endless;

/// <summary>Opens the train.</summary>
public sealed class EndlessOfferOpenCommand : Event;

/// <summary>The train has come, gone or moved on.</summary>
public sealed class EndlessOfferStateRefreshEvent : Event;

/// <summary>Runs until the train leaves or the next one comes.</summary>
public sealed class EndlessOfferUpdateTimer : UpdatingTimer;
