using Tervin.Palvo.ServiceLocator;

namespace Velk.Progression.Redeem;

/// <summary>A month of the daily puzzle that a code gives.</summary>
public sealed record DailyGrant(int Year, int Month);

/// <summary>A code was redeemed that gives a month of the daily puzzle.</summary>
public sealed class DailyGrantRedeemedEvent(DailyGrant grant) : Event
{
    public DailyGrant Grant => grant;
}
