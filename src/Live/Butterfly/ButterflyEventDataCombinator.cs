using System;
using System.Collections.Generic;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Velk.Butterfly;

/// <summary>Brings together the gardens of two computers. A gift waits only where it was earned.</summary>
public sealed class ButterflyEventDataCombinator : RecordCombinator<ButterflyEventData>
{
    protected override ButterflyEventData Merge(ButterflyEventData server, ButterflyEventData local) => new()
    {
        OrangeCount = Math.Max(server.OrangeCount, local.OrangeCount),
        GoldenCount = Math.Max(server.GoldenCount, local.GoldenCount),
        PurpleCount = Math.Max(server.PurpleCount, local.PurpleCount),
        BlueCount = Math.Max(server.BlueCount, local.BlueCount),
        LastRolledLevel = Math.Max(server.LastRolledLevel, local.LastRolledLevel),
        ReadyRewardColor = local.ReadyRewardColor,
        ReadyRewardId = local.ReadyRewardId,
        // After so many others, the mark that it was taken would be gone, and it would be given again.
        TakenRewardColor = server.Total - local.Total < GrantLedger.KeptMarks ? local.TakenRewardColor : ButterflyColor.None,
    };

    protected override string Describe(ButterflyEventData merged)
    {
        var parts = new List<string>();
        foreach (var (sign, count) in new[] { ("O", merged.OrangeCount), ("G", merged.GoldenCount), ("P", merged.PurpleCount), ("B", merged.BlueCount), ("L", merged.LastRolledLevel) })
        {
            if (count > 0)
                parts.Add($"{sign}{count}");
        }
        if (merged.ReadyRewardColor != ButterflyColor.None)
            parts.Add($"R{merged.ReadyRewardColor}");
        return string.Join(' ', parts);
    }
}
