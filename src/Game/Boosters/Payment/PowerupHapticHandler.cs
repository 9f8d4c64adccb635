/*
 * Plays the haptic whenever InsufficientFundsEvent is sent, as BoosterPayment does when neither an
 * owned booster nor the coins suffice.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Economy.Shop;

namespace Velk.Boosters;

/// <summary>Lets the player feel that coins are missing.</summary>
public sealed class PowerupHapticHandler : IInitializable, IDismissible
{
    [Resolve] readonly PowerupHapticSource _haptics = null!;

    public void Initialize() => this.FollowEvent<InsufficientFundsEvent>(_haptics.PlayInsufficientFunds);

    public void Dismiss() => this.UnfollowEvent<InsufficientFundsEvent>(_haptics.PlayInsufficientFunds);
}
