using System;
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Butterfly;

/// <summary>Brings together the gardens of two computers. A gift waits only where it was earned.</summary>
public sealed class ButterflyEventDataCombinator : IDataCombinator
{
    public bool Combine(string? serverValue, string? localValue, out string finalValue, out string reason)
    {
        (finalValue, reason) = ("", "");
        if (string.IsNullOrEmpty(serverValue))
            return false;
        if (string.IsNullOrEmpty(localValue))
        {
            (finalValue, reason) = (serverValue, "No local value.");
            return true;
        }
        if (!TryRead(serverValue, out var server) || server == null)
            return false;
        if (!TryRead(localValue, out var local) || local == null)
        {
            (finalValue, reason) = (serverValue, "Invalid local value.");
            return true;
        }
        var merged = new ButterflyEventData
        {
            OrangeCount = Math.Max(server.OrangeCount, local.OrangeCount),
            GoldenCount = Math.Max(server.GoldenCount, local.GoldenCount),
            PurpleCount = Math.Max(server.PurpleCount, local.PurpleCount),
            BlueCount = Math.Max(server.BlueCount, local.BlueCount),
            LastRolledLevel = Math.Max(server.LastRolledLevel, local.LastRolledLevel),
            ReadyRewardColor = local.ReadyRewardColor,
            ReadyRewardId = local.ReadyRewardId,
        };
        (finalValue, reason) = (QuasselJson.Serialize(merged), Describe(merged));
        return true;
    }

    static bool TryRead(string json, out ButterflyEventData? data)
    {
        try
        {
            data = QuasselJson.Deserialize<ButterflyEventData>(json);
            return true;
        }
        catch (Exception)
        {
            data = null;
            return false;
        }
    }

    static string Describe(ButterflyEventData data)
    {
        var parts = new List<string>();
        foreach (var (sign, count) in new[] { ("O", data.OrangeCount), ("G", data.GoldenCount), ("P", data.PurpleCount), ("B", data.BlueCount), ("L", data.LastRolledLevel) })
        {
            if (count > 0)
                parts.Add($"{sign}{count}");
        }
        if (data.ReadyRewardColor != ButterflyColor.None)
            parts.Add($"R{data.ReadyRewardColor}");
        return string.Join(' ', parts);
    }
}
