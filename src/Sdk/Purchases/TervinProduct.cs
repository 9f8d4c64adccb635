using System;

namespace Tervin.Quassel.Monetization;

/// <summary>A product as the game offers it.</summary>
public sealed class TervinProduct
{
    readonly Action? _delivered;
    readonly Action<Transaction>? _ended;

    /// <param name="id">The product's id in the store.</param>
    /// <param name="type">How long it is owned.</param>
    /// <param name="price">In US dollars.</param>
    /// <param name="onCompletedBuying">Called for each purchase that went through.</param>
    public TervinProduct(string id, ProductType type, float price, Action onCompletedBuying) : this(id, type, price) => _delivered = onCompletedBuying;

    /// <param name="id">The product's id in the store.</param>
    /// <param name="type">How long it is owned.</param>
    /// <param name="price">In US dollars.</param>
    /// <param name="onCompletedBuying">Called for each attempt, however it ended.</param>
    public TervinProduct(string id, ProductType type, float price, Action<Transaction> onCompletedBuying) : this(id, type, price) => _ended = onCompletedBuying;

    TervinProduct(string id, ProductType type, float price)
    {
        Id = id;
        Type = type;
        UsdPrice = Price = price;
    }

    public string Id { get; }

    public ProductType Type { get; }

    public float UsdPrice { get; }

    /// <summary>In the store's currency, once the store has told it.</summary>
    public float Price { get; internal set; }

    internal void OnCompletedBuying(Transaction transaction)
    {
        _ended?.Invoke(transaction);
        if (transaction.Result == IAPAttemptResult.Succeeded)
            _delivered?.Invoke();
    }
}
