namespace Tervin.Trellan.Purchases;

/// <summary>Decides whether goods are shown later, since no view is there to show them now.</summary>
public static class IAPRedeliveryPolicy
{
    public static bool ShouldQueue(bool isRestored, bool wasAttemptedThisSession, bool hasConsumableRewards) =>
        hasConsumableRewards && !isRestored && !wasAttemptedThisSession;
}
