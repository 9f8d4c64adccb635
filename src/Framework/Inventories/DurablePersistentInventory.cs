using System;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Palvo.Inventory;

/// <summary>
/// A stored inventory that also holds things for a time. While the timed partner of a countable thing runs, there is
/// always one of it and using it costs nothing.
/// </summary>
public abstract class DurablePersistentInventory : PersistentInventory
{
    const string TimeSuffix = ".Expr";
    const int MostYears = 100;

    /// <summary>Whether a text from elsewhere can be what an inventory keeps under this key.</summary>
    public static bool MakesSense(string key, string text) =>
        key.EndsWith(TimeSuffix, StringComparison.Ordinal) ? ParseDate(text) < Clock.UtcNow.AddYears(MostYears)
        : key.EndsWith(DamagedSuffix, StringComparison.Ordinal) || ParseAmount(text) is >= 0;

    /// <summary>How long a timed item will still be held.</summary>
    public TimeSpan GetRemainingTime<TItem>() where TItem : DurableItem => RemainingTime(typeof(TItem));

    public TimeSpan GetRemainingTime(Type kind) => RemainingTime(Check<DurableItem>(kind));

    public TimeSpan GetRemainingTime(string kind) => GetRemainingTime(Find(kind));

    protected internal override void AddInternal(Type kind, int diff, string? reason)
    {
        if (diff >= 0 || !IsFree(GetItem(kind)))
            base.AddInternal(kind, diff, reason);
    }

    protected override bool HasInternal(Type kind) => base.HasInternal(kind) || IsFree(GetItem(kind));

    protected override void PostAddToItem(Item item)
    {
        if (item is not DurableItem durable)
        {
            base.PostAddToItem(item);
            return;
        }
        Extend(durable, durable.amount);
        durable.amount = 0;
    }

    protected override void PostCreateItem(Item item)
    {
        if (item is not DurableItem durable)
        {
            base.PostCreateItem(item);
            return;
        }

        var minutesKey = $"{KeyPrefix}.{item.key}";
        durable.finalKey = minutesKey + TimeSuffix;
        durable.expirationDate = Read(durable.finalKey, default, ParseDate);
        if (!Preferences.Has(minutesKey))
            return;

        // Older versions kept the minutes that were left; they run from now on.
        durable.expirationDate = default;
        Extend(durable, Read(minutesKey, 0, ParseAmount));
        Preferences.Delete(minutesKey);
    }

    TimeSpan RemainingTime(Type kind)
    {
        var left = ((DurableItem)GetItem(kind)).expirationDate - Clock.UtcNow;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    bool IsFree(Item item) => item is IDurablePaired paired && RemainingTime(paired.durableItemPair) > TimeSpan.Zero;

    static DateTime? ParseDate(string text)
    {
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out var date))
            return null;
        try
        {
            return DateTime.FromBinary(date).ToUniversalTime();
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    static void Extend(DurableItem item, int minutes)
    {
        var start = item.expirationDate > Clock.UtcNow ? item.expirationDate : Clock.UtcNow;
        item.expirationDate = start.AddMinutes(minutes);
        Preferences.Set(item.finalKey!, item.expirationDate.ToLocalTime().ToBinary().ToString(CultureInfo.InvariantCulture));
    }
}
