using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Purchases;

/// <summary>The player has the goods of a purchase.</summary>
public sealed class IAPProductDeliveredEvent(string productId, bool isRestored) : Event
{
    public string ProductId => productId;

    /// <summary>It was paid for long ago and is only handed out again.</summary>
    public bool IsRestored => isRestored;
}
