using System;

namespace Tervin.Quassel.Tools;

/// <summary>Reads how much power the device draws and how warm it is.</summary>
abstract class BaseBatteryTelemetryProvider : IDisposable
{
    /// <summary>Takes new readings, which the two records then tell.</summary>
    public abstract void Refresh();

    public abstract DevelopmentMonitoringPowerSnapshot GetPowerSnapshot();

    public abstract DevelopmentMonitoringThermalSnapshot GetThermalSnapshot();

    public virtual void Dispose()
    {
    }
}
