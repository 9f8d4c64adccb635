namespace Tervin.Quassel.Tools;

/// <summary>How warm the device is.</summary>
struct DevelopmentMonitoringThermalSnapshot
{
    public DevelopmentMonitoringThermalMode Mode;
    public float CpuTemperatureCelsius;
    public float GpuTemperatureCelsius;
    public int IosThermalState;
    public bool IsLowPowerModeEnabled;
}
