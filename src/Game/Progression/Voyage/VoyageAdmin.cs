/*
 * Offers the voyage's state and a few actions to the admin panel. The values are read from
 * VoyageService and VoyageConfig at each call, and no copy is kept here. Points are added to
 * FinalInventory, while dropping, recovering and resetting go straight to the service.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;

namespace Velk.Progression.Voyage;

/// <summary>Lets testers see the voyage and move it on.</summary>
public sealed class VoyageAdmin
{
    const string Root = "Voyage/";
    const string Source = "admin";
    const string Nothing = "—";

    [Resolve] readonly VoyageService _service = null!;
    [Resolve] readonly VoyageConfig _config = null!;
    [Resolve] readonly FinalInventory _inventory = null!;

    [AdminValue(Root + "Status")]
    public string Status => _service.Status.ToString();

    [AdminValue(Root + "Last Month Status")]
    public string LastMonthStatus => _service.LastMonthStatus.ToString();

    [AdminValue(Root + "Monthly")]
    public long Monthly => _service.Monthly;

    [AdminValue(Root + "Lifetime")]
    public long Lifetime => _service.Lifetime;

    /// <summary>
    /// Without a drop time a dash is shown.
    /// </summary>
    [AdminValue(Root + "Next Drop")]
    public string NextDrop => _service.NextDropTime?.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) ?? Nothing;

    [AdminValue(Root + "Thresholds")]
    public string Thresholds => $"S:{_config.Silver} G:{_config.Gold} D:{_config.Diamond}";

    [AdminValue(Root + "Recover Offer")]
    public string RecoverOffer => !_service.TryGetRecoverOffer(out var offer) ? Nothing : string.Create(
        CultureInfo.InvariantCulture, $"{offer.Tier} for {offer.CoinPrice} coins (deficit {offer.Deficit}, until {offer.ExpiresAt:MM-dd HH:mm})");

    [AdminMethod(Root + "Add 100")]
    public void Add100() => Add(100);

    [AdminMethod(Root + "Add 1000")]
    public void Add1000() => Add(1000);

    [AdminMethod(Root + "Reach Next Tier")]
    public void ReachNextTier()
    {
        // Diamond is the highest status that points can earn, so there is no next threshold to ask
        // for.
        if (_service.Status == VoyageStatus.Diamond)
            return;
        // With 400 points this month and a threshold of 1000, 600 are added. The gap is measured
        // from the month's points, so a status held over from last month does not shorten it.
        var missing = _service.GetThreshold(_service.Status + 1) - _service.Monthly;
        if (missing > 0)
            Add((int)missing);
    }

    [AdminMethod(Root + "Force Drop")]
    public void ForceDrop() => _service.AdminForceDrop();

    [AdminMethod(Root + "Buy Recover Offer")]
    public void BuyRecoverOffer() => _service.TryRecover();

    [AdminMethod(Root + "Reset")]
    public void Reset() => _service.AdminReset();

    void Add(int points) => _inventory.Add<VoyageInventoryItem>(points, Source);
}
