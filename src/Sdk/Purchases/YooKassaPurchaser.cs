/*
 * Takes a purchase from the browser's payment page to delivery. CreatePayment asks the provider
 * for a payment, adds its id to Pending and opens the page; when focus returns, CheckPending
 * starts Check, which polls the payment and passes a paid one to Deliver. Pending is stored in the
 * preferences and outlives the run, while _redirected lives in memory and tells whether a purchase
 * is being waited for. Checks also start once the class is ready and when products are registered,
 * and Restore goes through the same ids on request.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Sells through a payment provider: the player pays on its page in the browser, and the payment is confirmed when they come back.
/// Those not yet confirmed are remembered and asked about again.
/// </summary>
sealed class YooKassaPurchaser : BasePurchaserController
{
    public const string Roubles = "RUB";

    /// <summary>
    /// Roubles for one unit of a product's Price: 0.99 becomes 99 roubles.
    /// </summary>
    const int RUBLE_COEFFICIENT = 100;
    const int LongestDoubt = 3;
    const string PENDING_PURCHASES_KEY = "QZL.Pending.Purchases";

    /// <summary>The product whose page is open in the browser.</summary>
    string? _redirected;

    /// <summary>
    /// Oldest first, which CheckPending relies on. The getter reads the preferences anew each time,
    /// so a change counts only once a whole new array is assigned.
    /// </summary>
    static string[] Pending
    {
        get => QuasselJson.DeserializeOrDefault<string[]>(Preferences.GetText(PENDING_PURCHASES_KEY, "[]")) ?? [];
        // On the disk at once: the player may have paid by the time the program dies.
        set => PersistentData.SaveTogether(() => Preferences.Set(PENDING_PURCHASES_KEY, QuasselJson.Serialize(value)));
    }

    public override float GetProductPrice(string productId) =>
        Products.TryGetValue(productId, out var product) ? (float)InRoubles(product) : -0.02f;

    public override string GetProductPriceString(string productId) => $"{GetProductPrice(productId):F2} {Currency}";

    public override bool IsProductPurchased(string productId) => false;

    public override IReadOnlyList<string> GetPurchasedProducts() => [];

    public override void RestorePurchases(Action<RestorePurchasesResult>? callback)
    {
        // NoConnection also stands for a purchaser that is not initialized yet.
        if (!ConnectionListener.Reachable || !Initialized)
        {
            callback.SafeInvoke(RestorePurchasesResult.NoConnection);
            return;
        }
        if (Pending.Length > 0)
        {
            CoroutineManager.Invoke(Restore(callback));
            return;
        }
        callback.SafeInvoke(RestorePurchasesResult.NothingToRestore);
        Log.Info(Tag.IAP, "Nothing to restore.");
    }

    protected override void InitInternal()
    {
        if (ConnectionListener.Reachable)
        {
            GetReady();
            Log.Info(Tag.IAP, "YooKassa Purchaser initialized");
        }
        else
        {
            ConnectionListener.AddPersistentListener(GetReadyOnceReachable);
        }
    }

    // One of them may have been paid for while it was unknown.
    protected override void RegisterNewProductsInternal(IReadOnlyList<string> productIds) => CheckPending();

    protected override void BuyProductInternal(string productId, Action<IAPAttemptResult>? callback) =>
        CoroutineManager.Invoke(CreatePayment(Products[productId]));

    protected override bool IsProductAvailableInternal(string productId) => true;

    // In decimals, as 14.99 times 100 is a little less than 1499 otherwise.
    static decimal InRoubles(TervinProduct product) => (decimal)product.Price * RUBLE_COEFFICIENT;

    void GetReadyOnceReachable(bool isReachable)
    {
        if (!isReachable)
            return;
        // Removed at the first connection, so that later changes of the connection don't run
        // GetReady again.
        ConnectionListener.RemovePersistentListener(GetReadyOnceReachable);
        GetReady();
    }

    void GetReady()
    {
        // The currency is set before anyone is told, and CheckPending comes last because it
        // returns at once unless Initialized.
        Currency = Roubles;
        OnInitialized();
        Purchaser.TellInitialized();
        CheckPending();
    }

    IEnumerator CreatePayment(TervinProduct product)
    {
        var request = YooKassaClient.CreatePayment(product.Id, InRoubles(product));
        yield return request.Send();
        // Without an id the payment could not be asked about later, so such an answer counts as a
        // failure.
        if (request.Succeeded && YooKassaPayment.Read(request.Bytes) is { Id: not "" } payment)
        {
            Log.Info(Tag.IAP, $"Response: {request.Text}");
            // The id goes to the end of the list and _redirected is set before the page opens, so
            // that the check on return picks this payment.
            Pending = [.. Pending, payment.Id];
            _redirected = product.Id;
            BaseMonoManager.AddFocusListener(CheckOnReturn);
            Computer.OpenUrl(payment.ConfirmationUrl);
            yield break;
        }

        // A status of 0 or of 400 and more shows a popup, whose title becomes the description.
        // Otherwise, as for a 200 with an unreadable body, request.Error is passed on without a
        // popup.
        var description = request.Error;
        if (request.Status >= 400)
            description = Tell("Protocol Error", "An error occurred while processing your request. Please try again later.");
        else if (request.Status == 0)
            description = Tell("Connection Error", "Please check your internet connection and try again");
        OnPurchaseFailed(product.Id, IAPAttemptResult.PurchasingUnavailable, description);
        Log.Error(Tag.IAP, request.Error);
    }

    void CheckOnReturn(bool hasFocus)
    {
        // Losing focus to the browser is ignored; the first return removes the listener and starts
        // the check.
        if (!hasFocus)
            return;
        BaseMonoManager.RemoveFocusListener(CheckOnReturn);
        CheckPending();
    }

    void CheckPending()
    {
        if (!Initialized || !ConnectionListener.Reachable)
            return;
        Log.Info(Tag.IAP, "Checking pending purchases");
        // While a purchase is waited for, the payment added last is the one in question; otherwise
        // all are asked about, each in its own coroutine.
        foreach (var id in _redirected == null ? Pending : Pending.TakeLast(1))
            CoroutineManager.Invoke(Check(id));
    }

    IEnumerator Check(string id)
    {
        // Asks up to four times, for doubts 0 to 3, with a second before each repeat.
        for (var doubts = 0; doubts <= LongestDoubt; doubts++)
        {
            if (doubts > 0)
                yield return Wait.Seconds(1);
            var request = YooKassaClient.ReadPayment(id);
            yield return request.Send();
            // A body that can't be read gives null, and one without a status gives an empty
            // Status; both lead to another try while any are left.
            var payment = YooKassaPayment.Read(request.Bytes);
            Log.Info(Tag.IAP, $"Purchase id: {payment?.Id}");
            if (payment is { IsPaid: true })
            {
                Deliver(id, payment);
                yield break;
            }
            if (payment is { Status: not ("" or "pending") })
            {
                Log.Info(Tag.IAP, "Purchase Failed");
                _redirected = null;
                OnPurchaseFailed(payment.Description, IAPAttemptResult.Unknown, payment.Status);
                yield break;
            }
        }

        // Still in doubt: this is reported only if the player is waiting for a purchase. The id
        // stays in Pending, so a later check or Restore can still deliver it.
        if (_redirected is not { } productId)
            yield break;
        _redirected = null;
        OnPurchaseFailed(productId, IAPAttemptResult.ExistingPurchasePending, "The payment is not confirmed yet");
        Tell("Error", "Failed to retrieve purchase data. Please use Restore Purchases button in settings if you have already made a purchase.");
    }

    // The goods and the end of the waiting reach the disk together, so that each payment is delivered once.
    void Deliver(string id, YooKassaPayment payment) => PersistentData.SaveTogether(() =>
    {
        // Checks and Restore may overlap on one id; once one has delivered, the other finds the id
        // gone and stops here.
        if (!Pending.Contains(id))
            return;
        if (!Products.ContainsKey(payment.Description))
        {
            Log.Warning(Tag.IAP, $"Paid, but not for sale right now: {payment.Description}. It waits until it is.");
            return;
        }
        Log.Info(Tag.IAP, "Purchase Succeeded");
        _redirected = null;
        Forget(id);
        OnPurchaseSucceeded(payment.Description, id, receipt: "", isSubscription: false);
    });

    IEnumerator Restore(Action<RestorePurchasesResult>? callback)
    {
        // The loop runs over the array read at its start, so Deliver and Forget can replace
        // Pending meanwhile.
        foreach (var id in Pending)
        {
            Log.Info(Tag.IAP, $"Restoring purchase: {id}");
            var request = YooKassaClient.ReadPayment(id);
            yield return request.Send();
            var payment = request.Succeeded ? YooKassaPayment.Read(request.Bytes) : null;
            if (payment is { IsPaid: true })
            {
                Deliver(id, payment);
                continue;
            }
            // No answer is no refusal: the player may have paid.
            if (payment is null or { Status: "" or "pending" or "waiting_for_capture" })
            {
                Log.Info(Tag.IAP, $"Purchase is pending: {id}");
                continue;
            }
            // The remaining statuses count as a refusal: the id is dropped, and the result goes to
            // the log alone.
            Forget(id);
            var result = payment.Status == "canceled" ? IAPAttemptResult.UserCancelled : IAPAttemptResult.PaymentDeclined;
            Log.Error(Tag.IAP, $"Failed to restore purchase: {id}Result: {result}");
        }
        Log.Info(Tag.IAP, "Restored purchases.");
        callback.SafeInvoke(RestorePurchasesResult.Succeeded);
    }

    static void Forget(string id) => Pending = [.. Pending.Where(pending => pending != id)];

    /// <summary>
    /// Returns the title, so that CreatePayment can use it as the failure's description.
    /// </summary>
    static string Tell(string title, string text)
    {
        NativePopup.Prompt(title, text, new NativeButton("OK"));
        return title;
    }
}
