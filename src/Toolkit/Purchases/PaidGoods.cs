using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Items;

namespace Tervin.Trellan.Purchases;

/// <summary>
/// Whoever goes on with the purse of another computer has that one's coins in place of those here. What was paid for here stays the
/// player's all the same: the marks of what was handed over travel with the purse, and without its mark a purchase is handed over again.
/// </summary>
public sealed class PaidGoods
{
    const string Book = "paid";
    const string HereKey = "IAP.PaidHere";

    /// <summary>Far fewer than there are marks, so that none is missing only because it was long ago.</summary>
    const int KeptHere = 8;

    [Resolve] readonly GrantLedger _ledger = null!;

    static string[] Here => Preferences.GetText(HereKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Hands over again what was paid for on this computer and is not in the purse that the player has now.</summary>
    /// <param name="products">Those that the caller delivers, by their ids.</param>
    /// <param name="deliver">Calls <see cref="Give"/>.</param>
    public void GiveLost<T>(IReadOnlyDictionary<string, T> products, Action<T, Transaction> deliver)
    {
        foreach (var line in Here)
        {
            if (line.Split(' ') is [var product, var payment] && !_ledger.Has(Book, payment) && products.TryGetValue(product, out var known))
                deliver(known, new Transaction(product, payment, Receipt: "", IsRestored: false, IAPAttemptResult.Succeeded));
        }
    }

    /// <summary>Hands something over that was paid for, unless it is in the purse already.</summary>
    public void Give(Transaction transaction, Action deliver)
    {
        // Some stores give their purchases no name.
        if (transaction.TransactionId == "")
        {
            deliver();
            return;
        }
        _ledger.Once(Book, transaction.TransactionId, () =>
        {
            var line = $"{transaction.ProductId} {transaction.TransactionId}";
            Preferences.Set(HereKey, string.Join('\n', Here.Where(known => known != line).TakeLast(KeptHere - 1).Append(line)));
            deliver();
        });
    }
}
