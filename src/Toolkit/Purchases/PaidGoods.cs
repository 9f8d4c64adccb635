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

    /// <summary>More than anybody buys here while another computer's purse is still to come.</summary>
    const int KeptHere = 32;

    [Resolve] readonly GrantLedger _ledger = null!;

    /// <summary>Product and payment of each purchase, and its load if that differs from one to the next.</summary>
    static string[] Here => Preferences.GetText(HereKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Hands over again what was paid for on this computer and is not in the purse that the player has now.</summary>
    /// <param name="products">Those that the caller delivers, by their ids.</param>
    /// <param name="deliver">Calls <see cref="Give"/>.</param>
    public void GiveLost<T>(IReadOnlyDictionary<string, T> products, Action<T, Transaction> deliver)
    {
        foreach (var line in Here)
        {
            if (line.Split(' ') is [var product, var payment, ..] && !_ledger.Has(Book, payment) && products.TryGetValue(product, out var known))
                deliver(known, new Transaction(product, payment, Receipt: "", IsRestored: false, IAPAttemptResult.Succeeded));
        }
    }

    /// <summary>Hands something over that was paid for, unless it is in the purse already.</summary>
    /// <param name="transaction">The payment.</param>
    /// <param name="deliver">
    /// Returns in one line what it has handed over, if the product does not always hold the same. It is given that line back when it hands
    /// the same over again, and an empty one before.
    /// </param>
    public void Give(Transaction transaction, Func<string, string> deliver)
    {
        // Some stores give their purchases no name.
        if (transaction.TransactionId == "")
        {
            deliver("");
            return;
        }
        _ledger.Once(Book, transaction.TransactionId, () =>
        {
            var known = Array.Find(Here, line => line.Split(' ') is [_, var payment, ..] && payment == transaction.TransactionId);
            var load = deliver(known?.Split(' ', 3) is [_, _, var noted] ? noted : "");
            var line = $"{transaction.ProductId} {transaction.TransactionId} {load}".TrimEnd();
            Preferences.Set(HereKey, string.Join('\n', Here.Where(other => other != known).TakeLast(KeptHere - 1).Append(line)));
        }, int.MaxValue);
    }
}
