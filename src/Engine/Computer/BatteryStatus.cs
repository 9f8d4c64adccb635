namespace Tervin.Engine;

/// <summary>What a battery is doing.</summary>
public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    Full,
}
