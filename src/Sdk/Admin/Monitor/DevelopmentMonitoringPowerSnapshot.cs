namespace Tervin.Quassel.Tools;

/// <summary>The power that the device draws.</summary>
struct DevelopmentMonitoringPowerSnapshot
{
    public DevelopmentMonitoringPowerMode Mode;
    public float Watts;
    public bool HasCurrentMilliAmps;
    public float CurrentMilliAmps;
}
