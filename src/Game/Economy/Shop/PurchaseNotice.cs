/*
 * Turns the result of a purchase that did not go through into a popup text, or into silence when
 * the player cancelled.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Popups;

namespace Velk.Economy.Shop;

/// <summary>Who wanted to pay must know what has become of their money.</summary>
public sealed class PurchaseNotice
{
    [Resolve] readonly SimplePopupController _notice = null!;

    public void Explain(IAPAttemptResult result)
    {
        if (result == IAPAttemptResult.UserCancelled)
            return;
        // Whatever is neither cancelled nor pending reads as failed, so a success must be sorted
        // out by the caller.
        var key = result == IAPAttemptResult.ExistingPurchasePending ? "ShopPaymentPendingText" : "ShopPaymentFailedText";
        _notice.Open(new SimplePopupModel(Localization.GetText(key)));
    }
}
