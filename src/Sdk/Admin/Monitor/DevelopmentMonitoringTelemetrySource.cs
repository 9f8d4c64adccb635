using System;
using Tervin.Platform;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Puts together what is measured in different places.</summary>
sealed class DevelopmentMonitoringTelemetrySource : IDisposable
{
    readonly DevelopmentMonitoringFrameTelemetrySampler _frameSampler = new();
    readonly DevelopmentMonitoringBatteryTelemetry _batteryTelemetry = new();
    readonly BaseCpuUtilizationProvider _cpuProvider = ReflectionHelper.GetServiceInstance<BaseCpuUtilizationProvider>();
    DevelopmentMonitoringEnvironmentSnapshot _cachedEnvironmentSnapshot;

    public void RecordFrame() => _frameSampler.Record();

    /// <param name="refreshEnvironment">Whether the device is asked too, which takes its time.</param>
    public DevelopmentMonitoringTelemetrySnapshot CaptureSnapshot(bool refreshEnvironment)
    {
        if (refreshEnvironment)
            _cachedEnvironmentSnapshot = _batteryTelemetry.Refresh();
        return new DevelopmentMonitoringTelemetrySnapshot
        {
            Platform = Device.Platform,
            Frame = _frameSampler.Capture(),
            Environment = _cachedEnvironmentSnapshot,
            HasCpuUtilization = _cpuProvider.TryGetCpuUtilization(out var percent),
            CpuUtilizationPercent = percent,
        };
    }

    public void Dispose()
    {
        _cpuProvider.Dispose();
        _batteryTelemetry.Dispose();
    }
}
