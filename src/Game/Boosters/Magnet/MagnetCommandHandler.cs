using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;

namespace Velk.Boosters;

/// <summary>Turns a wish for the magnet into one that is paid. Where it could do nothing, it costs nothing.</summary>
public sealed class MagnetCommandHandler : IInitializable, IDismissible
{
    [Resolve] readonly BoosterPayment _payment = null!;
    [Resolve] readonly PowerUpParamsService _params = null!;
    [Resolve] readonly MagnetReach _reach = null!;

    public void Initialize() => this.FollowEvent<MagnetCommand>(Pay);

    public void Dismiss() => this.UnfollowEvent<MagnetCommand>(Pay);

    void Pay()
    {
        if (_reach.CanAct && _payment.TryPay<MagnetInventoryItem>(_params.PowerUp.MagnetPrice, "magnet", "BuyMagnet"))
            this.SendEvent(new MagnetRevealGrantedEvent());
    }
}
