using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Offers.Endless;

/// <summary>
/// Sells wagons. A purchase gives what the wagon showed when its button was pressed, however late the payment comes and whatever the
/// train has done meanwhile.
/// </summary>
public sealed class EndlessOfferPurchases : IInitializable
{
    [Resolve] readonly EndlessOfferController _offer = null!;
    [Resolve] readonly EndlessOfferConfig _config = null!;
    [Resolve] readonly EndlessOfferDataManager _data = null!;
    [Resolve] readonly EndlessOfferIapCatalog _catalog = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly PaidGoods _paid = null!;

    /// <summary>What the latest purchase has given, until somebody shows it.</summary>
    List<RewardItemData> _delivered = [];

    /// <summary>The product that the popup is selling.</summary>
    string? _awaited;

    /// <summary>Shows the load of a wagon whose money came late. Without anybody who does, it arrives unseen.</summary>
    public Action<EndlessOfferPromise, List<RewardItemData>>? PaidLate { get; set; }

    public void Initialize()
    {
        Purchaser.Init(_catalog.BuildProducts(Deliver));
        _paid.GiveLost(Enum.GetValues<EndlessOfferIapSize>().ToDictionary(_catalog.GetProductId), Deliver);
    }

    public string PriceOf(EndlessOfferStepConfig step) =>
        IAPPricing.ResolvePriceString(_catalog.GetProductId(step.IapSize), EndlessOfferIapCatalog.GetDefaultPrice(step.IapSize));

    /// <summary>Asks for the money for a wagon. What it gives is granted when the callback hears of success.</summary>
    public void Buy(EndlessOfferStep step, Action<IAPAttemptResult, List<RewardItemData>> callback)
    {
        var productId = _catalog.GetProductId(step.Config.IapSize);
        _data.Promise(productId, new() { PeriodKey = step.PeriodKey, StepIndex = step.Index, Rewards = step.Config.Rewards ?? "" });
        _awaited = productId;
        Purchaser.BuyProduct(productId, result =>
        {
            var rewards = _delivered;
            (_delivered, _awaited) = ([], null);
            callback(result, rewards);
        });
    }

    void Deliver(EndlessOfferIapSize size, Transaction transaction)
    {
        if (transaction.Result == IAPAttemptResult.ExistingPurchasePending)
            _data.AwaitPayment(transaction.ProductId);
        if (transaction.Result == IAPAttemptResult.Succeeded && !transaction.IsRestored)
            _paid.Give(transaction, load => HandOver(size, transaction, QuasselJson.DeserializeOrDefault<EndlessOfferPromise>(load)));
    }

    /// <summary>Gives the load of the wagon that was paid for, and says which one that was.</summary>
    string HandOver(EndlessOfferIapSize size, Transaction transaction, EndlessOfferPromise? known)
    {
        var promise = known ?? _data.TakePromise(transaction.ProductId) ?? CreateUsual(size);
        var rewards = _offer.Take(promise.PeriodKey, promise.StepIndex, promise.Rewards, transaction.TransactionId);
        if (_awaited == transaction.ProductId)
            _delivered = rewards;
        else if (PaidLate != null)
            PaidLate(promise, rewards);
        else
            rewards.ForEach(reward => _rewards.Deliver(reward, reward.Count));
        this.SendEvent(new IAPProductDeliveredEvent(transaction.ProductId, isRestored: false));
        return QuasselJson.Serialize(promise);
    }

    /// <summary>Somebody has paid for a wagon that this computer knows nothing of: they get what such a wagon carries.</summary>
    EndlessOfferPromise CreateUsual(EndlessOfferIapSize size)
    {
        var steps = _config.Periods.SelectMany(static period => period.Steps ?? []).Where(static step => step.ClaimType == EndlessOfferClaimType.Iap).ToList();
        return new() { StepIndex = -1, Rewards = (steps.Find(step => step.IapSize == size) ?? steps.FirstOrDefault())?.Rewards ?? "" };
    }
}
