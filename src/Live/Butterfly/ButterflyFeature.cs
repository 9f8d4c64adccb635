using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;

namespace Velk.Butterfly;

/// <summary>Now and then a butterfly settles on a covered word; a garden keeps count of those that were found in time.</summary>
public static class ButterflyFeature
{
    public static readonly Feature Record = new("Butterfly")
    {
        IsOn = static toggles => toggles.Butterfly,
        Project = [typeof(ButterflySessionInstaller)],
        Menu = [typeof(ButterflyEventInstaller), typeof(ButterflyEventMenuInstaller)],
        Level = [typeof(ButterflyEventInstaller), typeof(ButterflyEventGameInstaller), typeof(ButterflyGameplayInstaller)],
        Statistics = ["butterfly"],
        StoredKeys = new()
        {
            Travelling = ["ButterflyEvent/initial_waiting_time"],
            Combined = [KeyComparisonInfo.CombinedBy<ButterflyEventDataCombinator>("ButterflyEvent/data")],
        },
    };
}
