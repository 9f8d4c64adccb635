/*
 * Runs a purchase from the press of a button to its delivery, for features that supply the config
 * and the callbacks. Press either hands over something already paid for, reports that there is no
 * connection or no store, or starts a purchase that comes back to End. PendingDelivery links the
 * two: End sets it on success, and the feature clears it when it delivers.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Purchases;
using Velk.Economy.Shop;

namespace Velk.Economy.Buttons;

/// <summary>Sells one thing and hands it over. A feature derives it and binds its two interfaces.</summary>
public abstract class IAPButtonViewController<TView, TModel> : ViewController<TView, TModel>
    where TView : IAPButtonView where TModel : ViewModel
{
    [Resolve] readonly IIAPButtonCallbacks _callbacks = null!;
    [Resolve] readonly IIAPButtonConfig _config = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;
    [Resolve] readonly IAPAttemptRegistry _attempts = null!;
    [Resolve] readonly MonetizationAudioSource _audio = null!;
    [Resolve] readonly PurchaseNotice _notice = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>What is said when there is no connection; the usual words if nothing.</summary>
    protected virtual string? NoConnectionMessage => null;

    public void SetInteractable(bool interactable)
    {
        if (!isOpen)
            return;
        view.SetInteractable(interactable);
        // Enabling the button again doesn't restart the swelling; the view starts it when it is
        // enabled itself.
        if (!interactable)
            view.SetAttractorActive(false);
    }

    protected override void Build(TModel model)
    {
        // Otherwise another Build on the same button would bind Press twice, and one tap would run
        // it twice.
        view.Button.ResetAllListeners();
        _clicks.Bind(view.Button, Press);
    }

    void Press()
    {
        _callbacks.OnButtonClick();
        // Checked before connection and store, so what is paid for can be had offline and isn't
        // bought a second time.
        if (_config.PendingDelivery)
        {
            _callbacks.OnItemDelivered();
        }
        else if (!ConnectionListener.Reachable)
        {
            _noConnection.Open(new SimplePopupModel(NoConnectionMessage));
        }
        else if (Purchaser.Initialized && Purchaser.IsProductAvailable(_config.GetProductId()))
        {
            // Noted before the purchase starts, so the attempt is on record whenever its result
            // arrives.
            _attempts.MarkAttempt(_config.GetProductId());
            Purchaser.BuyProduct(_config.GetProductId(), End);
        }
        else
        {
            _callbacks.OnButtonClickBeforeLoad();
            _notice.Explain(IAPAttemptResult.NotInitialized);
        }
    }

    void End(IAPAttemptResult result)
    {
        if (result != IAPAttemptResult.Succeeded)
        {
            _notice.Explain(result);
            _callbacks.OnIAPAttempt(false);
            return;
        }
        _audio.PlayPurchaseComplete();
        // Whatever happens from here on, it is paid for.
        _config.PendingDelivery = true;
        // The callback already finds PendingDelivery set, so it can tell that something waits.
        _callbacks.OnIAPAttempt(true);
        // Without AutoDeliver the flag stays set, and the next press takes the first branch of
        // Press.
        if (_config.AutoDeliver)
            _callbacks.OnItemDelivered();
    }
}
