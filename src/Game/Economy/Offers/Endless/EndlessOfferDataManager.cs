using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;

namespace Velk.Economy.Offers.Endless;

/// <summary>Keeps how far the player has come. Wagons are counted anew in each period, gifts for ever.</summary>
public sealed class EndlessOfferDataManager
{
    const string DATA_KEY = "data";
    const string DOMAIN = "EndlessOffer";

    /// <summary>What is being paid for on this computer stays here when another one's purse takes the place of the player's.</summary>
    const string PAYMENTS_DOMAIN = "EndlessOfferPayments";

    [Resolve] readonly PersistentDataManager _store = null!;

    EndlessOfferData? _data;
    Dictionary<string, EndlessOfferPromise>? _promises;

    EndlessOfferData Data => _data ??= _store.Get<EndlessOfferData>(DATA_KEY, DOMAIN, null) ?? new();

    /// <summary>The wagons whose price the player has agreed to pay, by the product: what was shown is given, whenever the money comes.</summary>
    Dictionary<string, EndlessOfferPromise> Promises =>
        _promises ??= _store.Get<Dictionary<string, EndlessOfferPromise>>(DATA_KEY, PAYMENTS_DOMAIN, null) ?? Data.Promises;

    public int TargetIndex => Data.TargetIndex;

    public int GetClaimedCount(string periodKey) => Data.PeriodKey == periodKey ? Data.ClaimedCount : 0;

    public void SetClaimedCount(string periodKey, int count) => Change(data => (data.PeriodKey, data.ClaimedCount) = (periodKey, count));

    public void SetTargetIndex(int index) => Change(data => data.TargetIndex = index);

    /// <summary>Remembers which wagon a product is being bought for, unless a payment for another one is still on its way.</summary>
    public void Promise(string productId, EndlessOfferPromise promise)
    {
        if (Promises.GetValueOrDefault(productId) is not { IsPending: true })
            ChangePromises(promises => promises[productId] = promise);
    }

    public void AwaitPayment(string productId) => ChangePromises(promises =>
    {
        if (promises.TryGetValue(productId, out var promise))
            promise.IsPending = true;
    });

    /// <summary>The wagon that a product was bought for, if that is known. It is owed no longer.</summary>
    public EndlessOfferPromise? TakePromise(string productId)
    {
        if (!Promises.TryGetValue(productId, out var promise))
            return null;
        ChangePromises(promises => promises.Remove(productId));
        return promise;
    }

    // On the disk at once: money may come for a wagon after the program has died.
    void Change(Action<EndlessOfferData> change) => PersistentData.SaveTogether(() =>
    {
        change(Data);
        _store.Set(DATA_KEY, DOMAIN, Data);
    });

    void ChangePromises(Action<Dictionary<string, EndlessOfferPromise>> change) => PersistentData.SaveTogether(() =>
    {
        change(Promises);
        _store.Set(DATA_KEY, PAYMENTS_DOMAIN, Promises);
    });
}
