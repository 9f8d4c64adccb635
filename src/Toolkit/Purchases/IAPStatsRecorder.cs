/*
 * Adds one to the "iap" statistic for each delivery event that is not a restore, listening from
 * Initialize until Dismiss, which must both name the same handler.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Statistics;

namespace Tervin.Trellan.Purchases;

/// <summary>Counts what the player has bought.</summary>
public sealed class IAPStatsRecorder : IInitializable, IDismissible
{
    [Resolve] readonly StatsService _stats = null!;

    public void Initialize() => this.FollowEvent<IAPProductDeliveredEvent>(Count);

    public void Dismiss() => this.UnfollowEvent<IAPProductDeliveredEvent>(Count);

    void Count(IAPProductDeliveredEvent delivered)
    {
        if (!delivered.IsRestored)
            _stats.Record("iap", 1);
    }
}
