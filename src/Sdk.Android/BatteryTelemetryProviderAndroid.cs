/*
 * Gathers power and temperature in Refresh and keeps them in two snapshots, which the getters
 * return without asking the phone again. Power comes from the first source that yields something:
 * a file with the power itself, or else current times voltage, where each of the two has its own
 * chain of fallbacks. The battery's broadcast supplies voltage, charging status and temperature.
 * Failed calls to the phone in the reading steps are logged and leave a default snapshot, so
 * callers see missing data and no exception.
 */
using System;
using System.Globalization;
using System.IO;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Tools;

/// <summary>Reads from a phone's battery how much power it gives and how warm it is.</summary>
/// <param name="folder">Where the system keeps files about the battery, for phones that say too little otherwise.</param>
sealed class BatteryTelemetryProviderAndroid(string folder) : BaseBatteryTelemetryProvider
{
    /// <summary>
    /// Used when neither the broadcast nor a file tells the voltage, so that a known current still
    /// gives an estimate in watts.
    /// </summary>
    const int NominalLiIonVoltageMilliVolts = 3800;

    /// <summary>
    /// Relative to the folder and tried in this order; the first file that holds a number wins.
    /// </summary>
    static readonly string[] BatteryCurrentNowPaths = ["battery/current_now", "Battery/current_now", "bms/current_now", "main/current_now"];
    static readonly string[] BatteryVoltageNowPaths = ["battery/voltage_now", "Battery/voltage_now", "bms/voltage_now", "main/voltage_now"];
    static readonly string[] BatteryPowerNowPaths = ["battery/power_now", "Battery/power_now", "bms/power_now"];

    JavaObject? _batteryManager;
    JavaObject? _batteryManagerClass;
    DevelopmentMonitoringPowerSnapshot _cachedPowerSnapshot;
    DevelopmentMonitoringThermalSnapshot _cachedThermalSnapshot;

    public BatteryTelemetryProviderAndroid() : this("/sys/class/power_supply")
    {
    }

    /// <summary>
    /// Fetched at first use and kept, since the numbers behind the names are read from Java at
    /// every refresh.
    /// </summary>
    JavaObject Constants => _batteryManagerClass ??= JavaObject.Class("android.os.BatteryManager");

    /// <summary>
    /// Both snapshots are cleared first, so a reading that fails now doesn't leave an older one
    /// standing as if it were current.
    /// </summary>
    public override void Refresh()
    {
        (_cachedPowerSnapshot, _cachedThermalSnapshot) = (default, default);
        // While the manager is missing, each refresh looks for it again.
        _batteryManager ??= FindBatteryManager();
        if (_batteryManager == null)
            return;
        var intent = ReadBatteryIntent();
        _cachedPowerSnapshot = ReadPower(intent);
        // A missing temperature arrives as -1 and fails this test, as do 0 and anything below
        // freezing; the thermal snapshot then stays at its default.
        if (intent is { TemperatureTenthsCelsius: > 0 and var tenths })
        {
            _cachedThermalSnapshot.Mode = DevelopmentMonitoringThermalMode.DeviceTemperature;
            // The battery's temperature stands in for both processors: 312 tenths become 31.2
            // degrees in each field.
            _cachedThermalSnapshot.CpuTemperatureCelsius = _cachedThermalSnapshot.GpuTemperatureCelsius = tenths / 10f;
        }
    }

    public override DevelopmentMonitoringPowerSnapshot GetPowerSnapshot() => _cachedPowerSnapshot;

    public override DevelopmentMonitoringThermalSnapshot GetThermalSnapshot() => _cachedThermalSnapshot;

    public override void Dispose()
    {
        _batteryManager?.Dispose();
        _batteryManagerClass?.Dispose();
        // With the fields empty, a second Dispose does nothing and a later Refresh fetches both
        // objects anew.
        _batteryManager = _batteryManagerClass = null;
    }

    /// <summary>Phones tell thousandths or millionths of an ampere; only the size of the number gives it away.</summary>
    internal static float? ToMilliAmps(double value)
    {
        // Android answers int.MinValue for a property it doesn't support. Null for this and for 0
        // sends the caller on to its next source.
        if (value is 0 or int.MinValue)
            return null;
        value = Math.Abs(value);
        // From 10,000 up the number is taken as millionths: 450,000 becomes 450 mA, while 450
        // stays 450. The sign, which tells the direction of flow, is already gone.
        return (float)(value >= 10_000 ? value / 1000 : value);
    }

    internal static int ToMilliVolts(double value)
    {
        value = Math.Abs(value);
        // The same trick with a higher limit, as ordinary voltages are thousands of millivolts:
        // 3,850,000 becomes 3850, and 3850 stays.
        return (int)Math.Round(value >= 100_000 ? value / 1000 : value);
    }

    static JavaObject? FindBatteryManager()
    {
        try
        {
            return NativeBridgeAndroid.Context.Call<JavaObject?>("getSystemService", "batterymanager");
        }
        catch (Exception exception)
        {
            ConsoleLog.Warning($"[{nameof(BatteryTelemetryProviderAndroid)}] Failed to init BatteryManager: {exception.Message}");
            return null;
        }
    }

    static BatteryIntentSnapshot? ReadBatteryIntent()
    {
        try
        {
            using var filter = JavaObject.Create("android.content.IntentFilter", "android.intent.action.BATTERY_CHANGED");
            // With null as receiver nothing is registered; Android just returns the last battery
            // broadcast, which it keeps at hand.
            using var intent = NativeBridgeAndroid.Context.Call<JavaObject?>("registerReceiver", null, filter);
            return intent == null ? null : new BatteryIntentSnapshot(Read("voltage"), Read("status"), Read("temperature"));

            // A missing extra comes back as -1, which the range checks of the callers sort out.
            int Read(string name) => intent.Call<int>("getIntExtra", name, -1);
        }
        catch (Exception exception)
        {
            ConsoleLog.Warning($"[{nameof(BatteryTelemetryProviderAndroid)}] Error reading battery intent: {exception.Message}");
            return null;
        }
    }

    DevelopmentMonitoringPowerSnapshot ReadPower(BatteryIntentSnapshot? intent)
    {
        try
        {
            // Null means that the status is unknown, which is kept apart from discharging. A full
            // battery counts as charging.
            bool? isCharging = intent is { Status: >= 0 and var status }
                ? status == Constants.Get<int>("BATTERY_STATUS_CHARGING") || status == Constants.Get<int>("BATTERY_STATUS_FULL")
                : null;
            var power = new DevelopmentMonitoringPowerSnapshot
            {
                Mode = isCharging switch
                {
                    null => DevelopmentMonitoringPowerMode.LiveReading,
                    true => DevelopmentMonitoringPowerMode.LiveReadingCharging,
                    false => DevelopmentMonitoringPowerMode.LiveReadingDischarging,
                },
                Watts = (float)Math.Abs(ReadFile(BatteryPowerNowPaths) ?? 0) / 1_000_000,
            };
            // No file, or one that says 0, leads on to current and voltage. The files count
            // millionths of a watt, so 2,500,000 is 2.5 W.
            if (power.Watts > 0)
                return power;

            // Without any current the mode falls back from a live reading to the bare charging
            // state, and the watts stay 0.
            if (ReadMilliAmps() is not { } current)
            {
                power.Mode = isCharging switch
                {
                    null => DevelopmentMonitoringPowerMode.Unavailable,
                    true => DevelopmentMonitoringPowerMode.Charging,
                    false => DevelopmentMonitoringPowerMode.Discharging,
                };
                return power;
            }
            (power.HasCurrentMilliAmps, power.CurrentMilliAmps) = (true, current);
            // 500 mA at 3800 mV give 0.5 * 3.8 = 1.9 W.
            power.Watts = current / 1000 * (ReadMilliVolts(intent) / 1000f);
            return power;
        }
        catch (Exception exception)
        {
            ConsoleLog.Warning($"[{nameof(BatteryTelemetryProviderAndroid)}] Error reading power: {exception.Message}");
            return default;
        }
    }

    /// <summary>
    /// The momentary current goes before the average, and both before the files. A file that says 0
    /// is accepted as 0 mA, whereas 0 from the manager only leads on to the next source.
    /// </summary>
    float? ReadMilliAmps() =>
        ToMilliAmps(Ask("BATTERY_PROPERTY_CURRENT_NOW"))
        ?? ToMilliAmps(Ask("BATTERY_PROPERTY_CURRENT_AVERAGE"))
        ?? (ReadFile(BatteryCurrentNowPaths) is { } value ? ToMilliAmps(value) ?? 0 : null);

    /// <summary>
    /// The manager can't be null here, since Refresh returns before ReadPower without one.
    /// </summary>
    int Ask(string property) => _batteryManager!.Call<int>("getIntProperty", Constants.Get<int>(property));

    int ReadMilliVolts(BatteryIntentSnapshot? intent)
    {
        if (intent is { VoltageMillivolts: > 0 and var known })
            return known;
        // ReadFile stops at the first number, so a first file with 0 leads to the nominal voltage
        // and not to the next file.
        return ReadFile(BatteryVoltageNowPaths) is { } value && ToMilliVolts(value) is > 0 and var read ? read : NominalLiIonVoltageMilliVolts;
    }

    double? ReadFile(string[] paths)
    {
        foreach (var path in paths)
        {
            try
            {
                var file = Path.Combine(folder, path);
                // Parsed independently of the phone's language; text that is no number moves on to
                // the next path.
                if (File.Exists(file) && double.TryParse(File.ReadAllText(file).Trim(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
                    return value;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // The next file may be readable.
            }
        }
        return null;
    }

    readonly record struct BatteryIntentSnapshot(int VoltageMillivolts, int Status, int TemperatureTenthsCelsius);
}
