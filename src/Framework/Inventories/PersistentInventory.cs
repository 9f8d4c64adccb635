using System;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Palvo.Inventory;

/// <summary>An inventory that is kept in the preferences.</summary>
public abstract class PersistentInventory : Inventory
{
    private protected const string DamagedSuffix = ".Damaged";

    /// <summary>Tells the stored amounts of this inventory from those of others.</summary>
    protected abstract string KeyPrefix { get; }

    protected override void PostAddToItem(Item item) =>
        Preferences.Set(item.finalKey!, item.amount.ToString("D10", CultureInfo.InvariantCulture));

    protected override void PostCreateItem(Item item)
    {
        item.finalKey = $"{KeyPrefix}.{item.key}";
        item.amount = Read(item.finalKey, item.defaultAmount, ParseAmount);
    }

    private protected static int? ParseAmount(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var amount) ? amount : null;

    /// <summary>A stored value. One that makes no sense counts as the default, and its text is kept beside it: somebody may need it.</summary>
    private protected static T Read<T>(string key, T fallback, Func<string, T?> parse) where T : struct
    {
        var text = Preferences.GetText(key, "0");
        if (parse(text) is { } value)
            return value;
        ConsoleLog.Error($"The stored amount {key} is \"{text}\", which is none, so it counts as {fallback}. The text is kept as {key}{DamagedSuffix}");
        Preferences.Set(key + DamagedSuffix, text);
        return fallback;
    }
}
