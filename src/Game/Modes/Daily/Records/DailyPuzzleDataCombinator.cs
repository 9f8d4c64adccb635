using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.General;

namespace Velk.Modes.Daily;

/// <summary>
/// Brings together the months that were played on two computers: whatever was reached on either counts. The gifts that were taken are those
/// of the computer whose coins remain; what the other one took waits again.
/// </summary>
public sealed class DailyPuzzleDataCombinator : RecordCombinator<DailyPuzzleData>
{
    protected override DailyPuzzleData Merge(DailyPuzzleData server, DailyPuzzleData local)
    {
        var newest = string.CompareOrdinal(server.LastRealDate, local.LastRealDate) >= 0 ? server : local;
        var months = new Dictionary<string, string>(server.M ?? []);
        foreach (var (key, month) in local.M ?? [])
            months[key] = months.TryGetValue(key, out var known) ? DailyMonth.Merge(new(known), new(month)).Text : month;
        var remaining = (IsCloudChosen ? server : local).M ?? [];
        foreach (var (key, month) in months.Where(static month => month.Value is { Length: > 0 }).ToList())
            months[key] = new DailyMonth(month).WithMask(new DailyMonth(remaining.GetValueOrDefault(key) ?? "").ClaimedMask).Text;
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
