namespace Tervin.Quassel.Tools;

/// <summary>How the device tells its temperature.</summary>
enum DevelopmentMonitoringThermalMode
{
    Unavailable = 0,
    EditorUnavailable = 1,
    DeviceTemperature = 2,
    /// <summary>Only a state from cool to critical, and whether power is being saved.</summary>
    IosState = 3,
}
