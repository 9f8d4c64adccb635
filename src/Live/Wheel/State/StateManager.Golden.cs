using System.Linq;
using Tervin.Palvo.Tools;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Purchases;
using Velk.FortuneWheel.Golden;

namespace Velk.FortuneWheel;

// The golden wheel.
public sealed partial class StateManager
{
    /// <summary>More slices could not be told apart on the golden wheel.</summary>
    public const int MostGoldenSlices = 12;

    const string PendingSpinKey = "golden_pending_spin";
    const string MissCountKey = "golden_miss_count";

    public bool AutoDeliver => _config.GoldenWheel.AutoDeliver;

    public bool PendingDelivery
    {
        get => Stored(PendingSpinKey, false);
        set => Store(PendingSpinKey, value);
    }

    /// <summary>The slices stay as they were when the daily wheel began.</summary>
    TypeAmountProbabilityEntry[] GoldenEntries =>
        Stored<TypeAmountProbabilityEntry[]?>(GoldenItemsKey, null) is { } items && GoldenGifts.AreSound(items) ? items : _config.GoldenWheel.Items;

    /// <summary>A golden spin was paid for, wherever that was.</summary>
    public static void PersistPendingSpin() => Store(PendingSpinKey, true);

    public string GetProductId() => _catalogue.GetByType(IAPType.FeatureUnlockOffer)?.ProductId ?? "";

    ProbabilisticItemShare[] Golden.IState.GetItems() =>
        [.. GoldenEntries.Select(entry => new ProbabilisticItemShare(ParseSingleItem(entry.Reward), entry.Probability))];

    public int GetNextSliceIndex() => Draw(GoldenEntries, new PCGRandom().NextPercentage());

    int Golden.IState.GetHalfSpinCount() => _config.GoldenWheel.SpinRadianAngles.GetRandom();

    float Golden.IState.GetHalfSpinDuration() => _config.GoldenWheel.SpinDurations.GetRandom();

    public void SetClosed()
    {
        var count = Stored(MissCountKey, 0) + 1;
        Analytics.LogEvent("golden_wheel_closed", [new("close_count", count)]);
        Store(MissCountKey, count);
    }

    /// <summary>The slice on which a share of all weights falls.</summary>
    internal static int Draw(TypeAmountProbabilityEntry[] entries, float share)
    {
        var total = 0f;
        foreach (var entry in entries)
            total += entry.Probability;
        var sum = 0f;
        for (var i = 0; i < entries.Length; i++)
        {
            sum += entries[i].Probability;
            if (sum > total * share)
                return i;
        }
        return entries.Length - 1;
    }
}
