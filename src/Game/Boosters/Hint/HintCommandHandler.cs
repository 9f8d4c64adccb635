/*
 * Follows HintCommand, tries to take the price of a hint and sends HintRevealGrantedEvent only if
 * that succeeds; otherwise the wish ends here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;

namespace Velk.Boosters;

/// <summary>Turns a wish for a letter into one that is paid.</summary>
public sealed class HintCommandHandler : IInitializable, IDismissible
{
    [Resolve] readonly BoosterPayment _payment = null!;
    [Resolve] readonly PowerUpParamsService _params = null!;

    public void Initialize() => this.FollowEvent<HintCommand>(Pay);

    public void Dismiss() => this.UnfollowEvent<HintCommand>(Pay);

    void Pay()
    {
        if (_payment.TryPay<HintInventoryItem>(_params.PowerUp.HintPrice, "hint", "BuyHint"))
            this.SendEvent(new HintRevealGrantedEvent());
    }
}
