using Tervin.Platform;

namespace Tervin.Quassel.Tools;

/// <summary>Everything that the monitor measures, at one moment.</summary>
struct DevelopmentMonitoringTelemetrySnapshot
{
    public DevicePlatform Platform;
    public DevelopmentMonitoringFrameTelemetrySnapshot Frame;
    public bool HasCpuUtilization;
    public float CpuUtilizationPercent;
    public DevelopmentMonitoringEnvironmentSnapshot Environment;
}
