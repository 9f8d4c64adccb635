using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters.Offer;

/// <summary>Until the offer comes.</summary>
public sealed class InGameRewardedEntryTimer : Timer;

/// <summary>Until it goes.</summary>
public sealed class InGameRewardedCountdownTimer : UpdatingTimer;
