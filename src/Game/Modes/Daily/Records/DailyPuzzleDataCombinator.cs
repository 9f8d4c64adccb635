using System;
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Daily;

/// <summary>Brings together the months that were played on two computers: whatever was reached on either counts.</summary>
public sealed class DailyPuzzleDataCombinator : IDataCombinator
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
        DailyPuzzleData? server, local;
        try
        {
            server = QuasselJson.Deserialize<DailyPuzzleData>(serverValue);
            local = QuasselJson.Deserialize<DailyPuzzleData>(localValue);
        }
        catch (Exception)
        {
            return false;
        }
        if (server == null)
            return false;
        if (local == null)
        {
            (finalValue, reason) = (serverValue, "Invalid local value.");
            return true;
        }
        var merged = Merge(server, local);
        (finalValue, reason) = (QuasselJson.Serialize(merged), BuildMergeReason(merged));
        return true;
    }

    static DailyPuzzleData Merge(DailyPuzzleData server, DailyPuzzleData local)
    {
        var newest = string.CompareOrdinal(server.LastRealDate, local.LastRealDate) >= 0 ? server : local;
        var months = new Dictionary<string, string>(server.M ?? []);
        foreach (var (key, month) in local.M ?? [])
            months[key] = months.TryGetValue(key, out var known) ? DailyMonth.Merge(new(known), new(month)).Text : month;
        return new DailyPuzzleData
        {
            M = months,
            LastPuzzleDate = newest.LastPuzzleDate ?? "",
            LastRealDate = newest.LastRealDate ?? "",
            LastQuote = newest.LastQuote ?? "",
            LastAuthor = newest.LastAuthor ?? "",
        };
    }

    static string BuildMergeReason(DailyPuzzleData merged)
    {
        var months = merged.M.Count > 0 ? $"m:{string.Join(',', merged.M.Keys)}" : "";
        var quote = merged.LastRealDate != "" ? $"q:{merged.LastRealDate}" : "";
        return months != "" && quote != "" ? $"{months} {quote}" : months + quote;
    }
}
