/*
 * Turns a telemetry snapshot into the nine texts of the monitor, without keeping any state.
 * CreateRenderState picks the wording for each value, and the Describe overloads cover power,
 * battery and temperature, where a mode or flag decides what can be said. The panel then puts the
 * texts into its labels by position. Fixed also serves the summary of a recording.
 */
using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Says in words what was measured.</summary>
static class DevelopmentMonitoringPanelPresenter
{
    /// <summary>
    /// Must not contain a colon followed by a space: the panel's Render cuts away everything up to
    /// the first one.
    /// </summary>
    const string DEVICE_NOTE_TEXT =
        "Power and temperature readings use the best device telemetry available. "
        + "Temperature values may mirror battery or shared thermal-zone readings.";

    /// <summary>
    /// The arguments are all strings and go by position, so swapping two still compiles but puts
    /// them under the wrong names.
    /// </summary>
    public static DevelopmentMonitoringPanelRenderState CreateRenderState(in DevelopmentMonitoringTelemetrySnapshot snapshot)
    {
        var frame = snapshot.Frame;
        return new DevelopmentMonitoringPanelRenderState(
            $"{snapshot.Platform} | target {MathF.Round(frame.TargetFrameRate)} FPS",
            $"CPU utilization: {(snapshot.HasCpuUtilization ? Percent(snapshot.CpuUtilizationPercent, 100) : "warming up")}"
                + $" | frame load {Load(frame.CpuFrameMs, frame.FrameBudgetMs)}",
            $"GPU utilization: {(frame.GpuFrameMs > 0 ? Load(frame.GpuFrameMs, frame.FrameBudgetMs) : "unavailable")}",
            $"Draw calls: {(frame.HasDrawCalls ? $"{frame.DrawCalls}" : "unavailable")}",
            $"Frame timing: CPU {Milliseconds(frame.CpuFrameMs)} ms | GPU {Milliseconds(frame.GpuFrameMs)} ms | budget {Milliseconds(frame.FrameBudgetMs)} ms",
            $"Power consumption: {Describe(snapshot.Environment.Power)}",
            $"Battery: {Describe(snapshot.Environment.Battery)}",
            $"Thermal: {Describe(snapshot.Environment.Thermal)}",
            DEVICE_NOTE_TEXT);
    }

    /// <summary>With exactly so many decimals, in the same way in every language.</summary>
    internal static string Fixed(float value, int decimals) =>
        Math.Round((decimal)Math.Clamp(value, -1e9f, 1e9f), decimals).ToString("F" + decimals, CultureInfo.InvariantCulture);

    /// <summary>
    /// A wattage is worded only in the three live modes; in the others Watts is ignored.
    /// </summary>
    static string Describe(in DevelopmentMonitoringPowerSnapshot power) => power.Mode switch
    {
        DevelopmentMonitoringPowerMode.EditorUnavailable => "unavailable in editor",
        DevelopmentMonitoringPowerMode.Charging => "charging",
        DevelopmentMonitoringPowerMode.Discharging => "discharging",
        DevelopmentMonitoringPowerMode.LiveReading => Reading(power),
        DevelopmentMonitoringPowerMode.LiveReadingCharging => Reading(power) + " | charging",
        DevelopmentMonitoringPowerMode.LiveReadingDischarging => Reading(power) + " | discharging",
        _ => "unavailable",
    };

    /// <summary>
    /// The current is added only when its flag is set, so an unknown one doesn't appear as 0 mA.
    /// </summary>
    static string Reading(in DevelopmentMonitoringPowerSnapshot power) =>
        $"{Fixed(power.Watts, 2)} W" + (power.HasCurrentMilliAmps ? $" | {MathF.Round(power.CurrentMilliAmps)} mA" : "");

    static string Describe(in DevelopmentMonitoringBatterySnapshot battery)
    {
        // Without a level the status text alone is shown, and the percentage, which is 0 then,
        // stays hidden.
        if (!battery.IsAvailable)
            return battery.StatusText ?? "Unknown";
        var drain = battery.HasDischargeRate ? $" | {Fixed(battery.DischargeRatePerHour, 1)} %/h drain" : "";
        return $"{Percent(battery.LevelPercent, 100)} | {battery.StatusText}{drain}";
    }

    /// <summary>
    /// Which fields count depends on the mode: the temperatures for DeviceTemperature, the state
    /// and the power switch for IosState.
    /// </summary>
    static string Describe(in DevelopmentMonitoringThermalSnapshot thermal) => thermal.Mode switch
    {
        DevelopmentMonitoringThermalMode.EditorUnavailable => "unavailable in editor",
        DevelopmentMonitoringThermalMode.DeviceTemperature =>
            $"CPU {Fixed(thermal.CpuTemperatureCelsius, 1)} C | GPU {Fixed(thermal.GpuTemperatureCelsius, 1)} C",
        DevelopmentMonitoringThermalMode.IosState =>
            $"{GetIosThermalStateText(thermal.IosThermalState)} | Low Power Mode {(thermal.IsLowPowerModeEnabled ? "on" : "off")}",
        _ => "unavailable",
    };

    static string GetIosThermalStateText(int state) => state switch
    {
        0 => "Nominal",
        1 => "Fair",
        2 => "Serious",
        3 => "Critical",
        _ => "Unavailable",
    };

    /// <summary>
    /// The share of the frame budget used: 25 ms of a 16.67 ms budget is 150%. The limit is 999
    /// rather than 100, so that frames over budget show by how much.
    /// </summary>
    static string Load(float frameMs, float budgetMs) => Percent(frameMs / budgetMs * 100, 999);

    /// <summary>
    /// Rounding takes halves to the even number: 50.5 becomes 50% and 51.5 becomes 52%.
    /// </summary>
    static string Percent(float percent, int max) => $"{MathF.Round(Math.Clamp(percent, 0, max))}%";

    /// <summary>
    /// A time of 0 means that nothing was measured, as for the GPU when the sampler gives no value.
    /// </summary>
    static string Milliseconds(float time) => time > 0 ? Fixed(time, 1) : "n/a";
}
