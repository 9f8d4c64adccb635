using System;
using System.Globalization;
using System.IO;
using System.Linq;

namespace Tervin.Platform.Android;

/// <summary>The battery of a laptop, as the files of Linux tell it; it is also the phone's last word on its battery.</summary>
public sealed class BatteryManager
{
    public const int BATTERY_PROPERTY_CURRENT_NOW = 2;
    public const int BATTERY_PROPERTY_CURRENT_AVERAGE = 3;
    public const int BATTERY_STATUS_CHARGING = 2;
    public const int BATTERY_STATUS_FULL = 5;

    const int BATTERY_STATUS_DISCHARGING = 3;

    /// <summary>What a phone says where it does not know.</summary>
    const int Unknown = int.MinValue;

    readonly string _folder;

    BatteryManager(string folder) => _folder = folder;

    /// <summary>Where Linux lists what can give power.</summary>
    public static string Supplies { get; set; } = "/sys/class/power_supply";

    /// <summary>None on a computer without a battery, or whose battery nobody can read.</summary>
    public static BatteryManager? Find() =>
        Directory.Exists(Supplies) && Directory.GetDirectories(Supplies, "BAT*").Order(StringComparer.Ordinal).FirstOrDefault() is { } folder
            ? new BatteryManager(folder)
            : null;

    /// <summary>In millionths of an ampere.</summary>
    public int GetIntProperty(int property)
    {
        if (property != BATTERY_PROPERTY_CURRENT_NOW)
            return Unknown;
        if (Read("current_now") is { } current)
            return (int)current;
        // Some batteries only tell the power.
        return Read("power_now") is { } power && Read("voltage_now") is > 0 and { } voltage ? (int)(power / voltage * 1e6) : Unknown;
    }

    public int GetIntExtra(string name, int fallback) => name switch
    {
        "voltage" when Read("voltage_now") is { } microvolts => (int)(microvolts / 1000),
        "temperature" when Read("temp") is { } tenths => (int)tenths,
        "status" => ReadText("status") switch
        {
            "Charging" => BATTERY_STATUS_CHARGING,
            "Discharging" => BATTERY_STATUS_DISCHARGING,
            "Full" or "Not charging" => BATTERY_STATUS_FULL,
            _ => fallback,
        },
        _ => fallback,
    };

    double? Read(string name) => double.TryParse(ReadText(name), CultureInfo.InvariantCulture, out var value) ? value : null;

    string ReadText(string name)
    {
        try
        {
            return File.ReadAllText(Path.Combine(_folder, name)).Trim();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
