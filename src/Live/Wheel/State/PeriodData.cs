using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Start;

namespace Velk.FortuneWheel;

/// <summary>A period that has begun: where its counter stood then, and how far it goes.</summary>
[JsonSerializable]
public sealed class PeriodData
{
    public long id;
    public IntervalUnit type;
    public long count;

    /// <summary>Where the period's counter stands now. One that nobody knows never moves.</summary>
    public long GetCurrentPeriodId() => type switch
    {
        IntervalUnit.Session => SessionTracker.GetSessionCount(),
        IntervalUnit.ColdStart => ColdStartCounter.GetCount(),
        IntervalUnit.UserDay => SessionTracker.GetActiveDayCount(),
        IntervalUnit.TimeSpent => (long)SessionTracker.TotalTimeSpent,
        IntervalUnit.Minute => (long)SinceEpoch.TotalMinutes,
        IntervalUnit.Hour => (long)SinceEpoch.TotalHours,
        IntervalUnit.Day => (long)SinceEpoch.TotalDays,
        IntervalUnit.Loader or IntervalUnit.Menu or IntervalUnit.Game or IntervalUnit.Daily => SceneCountTracker.GetCount(type.SceneName()!),
        IntervalUnit.Level => FinalInventoryAccessor.Current?.Level ?? 0,
        IntervalUnit.Coin => FinalInventoryAccessor.Current?.CoinAmount ?? 0,
        IntervalUnit.Revenue => (long)(RevenueTracker.GetTotalRevenue() * 100),
        IntervalUnit.AdRevenue => (long)(RevenueTracker.GetTotalAdRevenue() * 100),
        IntervalUnit.IAPRevenue => (long)(RevenueTracker.GetTotalPurchased() * 100),
        IntervalUnit.AdCount => 0,
        IntervalUnit.IAPCount => Purchaser.GetPurchaseCount(),
        _ => long.MinValue,
    };

    static TimeSpan SinceEpoch => DateExtension.Now - DateExtension.UnixEpoch;
}

static class IntervalUnits
{
    static readonly TimeSpan Longest = TimeSpan.FromDays(1_000_000);

    /// <summary>Whether a period in this unit ends at a known time.</summary>
    public static bool IsTime(this IntervalUnit unit) => unit is IntervalUnit.Minute or IntervalUnit.Hour or IntervalUnit.Day;

    /// <summary>The scene whose visits the unit counts.</summary>
    public static string? SceneName(this IntervalUnit unit) => unit switch
    {
        IntervalUnit.Loader => "Loader",
        IntervalUnit.Menu => "Menu",
        IntervalUnit.Game => "Game",
        IntervalUnit.Daily => "DailyGame",
        _ => null,
    };

    /// <summary>So many units as time; none for a unit that is no time.</summary>
    public static TimeSpan ToTime(this IntervalUnit unit, long count)
    {
        var one = unit switch
        {
            IntervalUnit.Minute => TimeSpan.FromMinutes(1),
            IntervalUnit.Hour => TimeSpan.FromHours(1),
            IntervalUnit.Day => TimeSpan.FromDays(1),
            _ => TimeSpan.Zero,
        };
        // Settings may name any number, but the calendar ends.
        return one == TimeSpan.Zero ? one : one * Math.Clamp(count, 0, Longest / one);
    }
}
