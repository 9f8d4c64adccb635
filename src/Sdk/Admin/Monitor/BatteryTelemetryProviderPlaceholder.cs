/*
 * Answers with default snapshots; the power mode is then 0, Unavailable, which the presenter words
 * as "unavailable".
 */
namespace Tervin.Quassel.Tools;

/// <summary>Serves where nobody measures power and temperature.</summary>
sealed class BatteryTelemetryProviderPlaceholder : BaseBatteryTelemetryProvider
{
    public override void Refresh()
    {
    }

    public override DevelopmentMonitoringPowerSnapshot GetPowerSnapshot() => default;

    public override DevelopmentMonitoringThermalSnapshot GetThermalSnapshot() => default;
}
