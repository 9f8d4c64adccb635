/*
 * Joins the battery level, the platform provider's power and temperature, and a discharge rate
 * worked out here into one environment snapshot. Each Refresh compares the level with the last
 * remembered one, so the rate depends on state kept between calls. Dispose passes on to the
 * provider, which this class holds for its whole life.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Follows the battery: its level tells how fast it empties, the device itself what it draws.</summary>
sealed class DevelopmentMonitoringBatteryTelemetry : IDisposable
{
    readonly BaseBatteryTelemetryProvider _platformProvider = ReflectionHelper.GetServiceInstance<BaseBatteryTelemetryProvider>();
    (float Level, double Time)? _last;
    /// <summary>
    /// Null until a drop in the level has been timed.
    /// </summary>
    float? _dischargeRatePerHour;

    /// <summary>Takes new readings.</summary>
    public DevelopmentMonitoringEnvironmentSnapshot Refresh()
    {
        // Must come before the two Get calls below, which tell what this call has read.
        _platformProvider.Refresh();
        var level = Computer.Battery;
        UpdateDischargeRate(level, Clock.RealTime);
        return new DevelopmentMonitoringEnvironmentSnapshot
        {
            Battery = new DevelopmentMonitoringBatterySnapshot
            {
                IsAvailable = level != null,
                LevelPercent = 100 * level ?? 0,
                StatusText = $"{Computer.BatteryStatus}",
                HasDischargeRate = level != null && _dischargeRatePerHour != null,
                DischargeRatePerHour = _dischargeRatePerHour ?? 0,
            },
            Power = _platformProvider.GetPowerSnapshot(),
            Thermal = _platformProvider.GetThermalSnapshot(),
        };
    }

    public void Dispose() => _platformProvider.Dispose();

    // Measured from one change of the level to the next: in between, the last rate holds.
    void UpdateDischargeRate(float? level, double time)
    {
        if (level is not { } now)
        {
            _dischargeRatePerHour = null;
            return;
        }
        // The first reading, charging, a full battery or a risen level starts a new measurement
        // from here.
        if (_last is not { } last || Computer.BatteryStatus is BatteryStatus.Charging or BatteryStatus.Full || now > last.Level)
        {
            _dischargeRatePerHour = null;
            _last = (now, time);
            return;
        }
        // _last stays as it is, so the time keeps adding up until the level drops. The time check
        // also keeps the division below from meeting zero.
        if (now == last.Level || time <= last.Time)
            return;
        // A fall from 0.80 to 0.79 in 360 seconds gives 0.01 * 100 * 10, or 10 percentage points
        // an hour.
        _dischargeRatePerHour = (last.Level - now) * 100 * (float)(3600 / (time - last.Time));
        _last = (now, time);
    }
}
