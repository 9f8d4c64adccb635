using System.Collections.Generic;
using Tervin.Trellan.General;

namespace Velk.Modes.Daily;

/// <summary>Brings together the months that were played on two computers: whatever was reached on either counts.</summary>
public sealed class DailyPuzzleDataCombinator : RecordCombinator<DailyPuzzleData>
{
    protected override DailyPuzzleData Merge(DailyPuzzleData server, DailyPuzzleData local)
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

    protected override string Describe(DailyPuzzleData merged)
    {
        var months = merged.M.Count > 0 ? $"m:{string.Join(',', merged.M.Keys)}" : "";
        var quote = merged.LastRealDate != "" ? $"q:{merged.LastRealDate}" : "";
        return months != "" && quote != "" ? $"{months} {quote}" : months + quote;
    }
}
