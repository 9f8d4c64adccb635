using System.Collections.Generic;

namespace Tervin.Trellan.Purchases;

/// <summary>Products that a view is just selling. It shows the goods itself, so nobody else has to.</summary>
public sealed class IAPAttemptRegistry
{
    readonly HashSet<string> _attempts = [];

    /// <summary>To be called before the purchase begins. The mark holds for one outcome.</summary>
    public void MarkAttempt(string? productId)
    {
        if (!string.IsNullOrEmpty(productId))
            _attempts.Add(productId);
    }

    public bool WasAttempted(string? productId) => productId != null && _attempts.Contains(productId);

    internal void Forget(string productId) => _attempts.Remove(productId);
}
