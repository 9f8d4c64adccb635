namespace Tervin.Quassel.Tools;

/// <summary>How far the power that the device draws is known.</summary>
enum DevelopmentMonitoringPowerMode
{
    Unavailable = 0,
    EditorUnavailable = 1,
    Charging = 2,
    Discharging = 3,
    /// <summary>A reading without word on whether the battery is charging.</summary>
    LiveReading = 4,
    LiveReadingCharging = 5,
    LiveReadingDischarging = 6,
}
