namespace Tervin.Quassel.Tools;

/// <summary>What the device tells about itself.</summary>
struct DevelopmentMonitoringEnvironmentSnapshot
{
    public DevelopmentMonitoringBatterySnapshot Battery;
    public DevelopmentMonitoringPowerSnapshot Power;
    public DevelopmentMonitoringThermalSnapshot Thermal;
}
