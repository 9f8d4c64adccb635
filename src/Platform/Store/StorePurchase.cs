using System;

namespace Tervin.Platform.Store;

/// <summary>A purchase as the store remembers it.</summary>
/// <param name="PaidAt">When the payment goes through, in UTC; later than the purchase for those who pay later.</param>
/// <param name="IsDelivered">The game has said that the player has the goods.</param>
public sealed record StorePurchase(string TransactionId, string ProductId, bool IsLasting, DateTime PaidAt, bool IsDelivered)
{
    /// <summary>What proves the purchase.</summary>
    public string Receipt => $"test-receipt:{TransactionId}";
}
