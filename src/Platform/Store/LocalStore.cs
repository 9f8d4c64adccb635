using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Platform.Store;

/// <summary>
/// Stands in for the store of a phone. It takes no money, and its question to the player says so; but it remembers what was
/// bought, and its failures can be switched on.
/// </summary>
public sealed class LocalStore(IStoreListener listener)
{
    public const string Currency = "USD";

    /// <summary>How long a payment takes that is made later, in seconds.</summary>
    public const double PaymentTime = 30;

    readonly Dictionary<string, StoreProduct> _products = [];
    readonly Ledger _ledger = new();

    static LocalStore() => App.Ended += static () =>
    {
        Customer = null;
        Obstacle = null;
    };

    /// <summary>Asks the player about a purchase and passes on the answer. Without it nothing can be bought.</summary>
    public static Action<StoreProduct, Action<StoreAnswer>>? Customer { get; set; }

    /// <summary>What keeps the store from opening and from selling; none when all is well.</summary>
    public static StoreFailure? Obstacle { get; set; }

    /// <summary>Opens the store, and tells of every payment whose goods have not been delivered yet.</summary>
    public void Initialize(IEnumerable<StoreProduct> products) => Open([.. products], Clock.RealTime);

    // Where something else holds the book for a moment, the game goes on meanwhile.
    void Open(StoreProduct[] products, double since)
    {
        var failure = Obstacle == null ? _ledger.Open() : null;
        if (failure != null && SavedFiles.IsWaitedFor(failure, Clock.RealTime - since))
        {
            Tweens.Call(SavedFiles.Pause, () => Open(products, since)).InRealTime();
            return;
        }
        if ((Obstacle ?? (failure == null ? null : StoreFailure.PurchasingUnavailable)) is { } reason)
        {
            listener.OnInitializeFailed(reason, failure?.Message ?? "The store does not answer.");
            return;
        }
        var added = Enter(products);
        listener.OnInitialized();
        TellUndelivered(added);
    }

    /// <summary>Adds products to an open store, and calls when they are there or with what kept them away.</summary>
    public void Fetch(IEnumerable<StoreProduct> products, Action<StoreFailure?> ended)
    {
        var added = Obstacle == null ? Enter(products) : [];
        ended(Obstacle);
        TellUndelivered(added);
    }

    public StoreProduct? Find(string productId) => _products.GetValueOrDefault(productId);

    /// <summary>The lasting products that the player owns.</summary>
    public IReadOnlyList<string> Owned => [.. _products.Keys.Where(id => ReceiptFor(id) != null)];

    /// <summary>The proof that the player owns a lasting product.</summary>
    public string? ReceiptFor(string productId) => _ledger.Purchases
        .FirstOrDefault(purchase => purchase.ProductId == productId && purchase.IsLasting && purchase.PaidAt <= Clock.UtcNow)?.Receipt;

    public void Buy(string productId)
    {
        if (Obstacle is { } reason)
            Refuse(reason, "The store does not answer.");
        else if (Customer == null)
            Refuse(StoreFailure.PurchasingUnavailable, "There is nobody to ask.");
        else if (Find(productId) is not { } product)
            Refuse(StoreFailure.ProductUnavailable, "The store does not know this product.");
        else if (_ledger.Purchases.Any(purchase => purchase.ProductId == productId && !purchase.IsDelivered))
            Refuse(StoreFailure.ExistingPurchasePending, "An earlier purchase of this product is still under way.");
        else if (ReceiptFor(productId) != null)
            Refuse(StoreFailure.DuplicateTransaction, "The player owns this product.");
        else
            Customer(product, answer => Answer(product, answer));

        void Refuse(StoreFailure failure, string message) => listener.OnPurchaseFailed(productId, failure, message);
    }

    /// <summary>The player has the goods, and they are on the disk.</summary>
    public void ConfirmDelivery(StorePurchase purchase)
    {
        if (!purchase.IsDelivered && Write(purchase with { IsDelivered = true }) is { } failure)
            ConsoleLog.Warning($"The store notes with the next purchase that {purchase.ProductId} was delivered: {failure.Message}");
    }

    /// <summary>Tells of all lasting purchases once more; false when there are none.</summary>
    public bool Restore()
    {
        var owned = _ledger.Purchases.Where(static purchase => purchase.IsLasting && purchase.PaidAt <= Clock.UtcNow).ToArray();
        foreach (var purchase in owned)
            listener.OnPurchasePaid(purchase);
        return owned.Length > 0;
    }

    List<string> Enter(IEnumerable<StoreProduct> products)
    {
        var added = new List<string>();
        foreach (var product in products)
        {
            _products[product.Id] = product;
            added.Add(product.Id);
        }
        return added;
    }

    // Only now: before the game has named a product, it could not deliver it.
    void TellUndelivered(List<string> productIds)
    {
        foreach (var purchase in _ledger.Purchases.Where(purchase => !purchase.IsDelivered && productIds.Contains(purchase.ProductId)).ToArray())
            AwaitPayment(purchase);
    }

    void Answer(StoreProduct product, StoreAnswer answer)
    {
        switch (answer)
        {
            case StoreAnswer.Cancel:
                listener.OnPurchaseFailed(product.Id, StoreFailure.UserCancelled, "The player has changed their mind.");
                return;
            case StoreAnswer.Decline:
                listener.OnPurchaseFailed(product.Id, StoreFailure.PaymentDeclined, "The payment was refused.");
                return;
        }

        var paidAt = answer == StoreAnswer.PayLater ? Clock.UtcNow.AddSeconds(PaymentTime) : Clock.UtcNow;
        Enter(new StorePurchase($"test-{Guid.NewGuid():N}", product.Id, product.IsLasting, paidAt, IsDelivered: false), Clock.RealTime);
    }

    void Enter(StorePurchase purchase, double since)
    {
        if (Write(purchase) is { } failure)
        {
            if (SavedFiles.IsWaitedFor(failure, Clock.RealTime - since))
                Tweens.Call(SavedFiles.Pause, () => Enter(purchase, since)).InRealTime();
            else
                listener.OnPurchaseFailed(purchase.ProductId, StoreFailure.Unknown, $"The purchase could not be written down: {failure.Message}");
            return;
        }
        if (purchase.PaidAt > Clock.UtcNow)
            listener.OnPurchaseFailed(purchase.ProductId, StoreFailure.ExistingPurchasePending, "The payment is still to come.");
        AwaitPayment(purchase);
    }

    void AwaitPayment(StorePurchase purchase)
    {
        var rest = (purchase.PaidAt - Clock.UtcNow).TotalSeconds;
        if (rest <= 0)
            listener.OnPurchasePaid(purchase);
        else
            Tweens.Call(Math.Min(rest, PaymentTime), () => listener.OnPurchasePaid(purchase)).InRealTime();
    }

    /// <summary>Returns what kept the purchase out of the book, if anything.</summary>
    Exception? Write(StorePurchase purchase)
    {
        try
        {
            _ledger.Write(purchase);
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception;
        }
    }
}
