/*
 * Passes the year and month of a redeemed grant on to the progress grant service, with the same
 * fixed value for its days, while subscribed between Initialize and Dismiss.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Progression.Redeem;

namespace Velk.Modes.Daily;

/// <summary>Fills the month that a redeemed code gives.</summary>
public sealed class RedeemDailyGrantHandler : IInitializable, IDismissible
{
    const int SunsPerDay = 4;

    [Resolve] readonly DailyProgressGrantService _grants = null!;

    public void Initialize() => this.FollowEvent<DailyGrantRedeemedEvent>(Give);

    public void Dismiss() => this.UnfollowEvent<DailyGrantRedeemedEvent>(Give);

    void Give(DailyGrantRedeemedEvent redeemed) => _grants.CompleteMonth(redeemed.Grant.Year, redeemed.Grant.Month, SunsPerDay);
}
