namespace Tervin.Quassel.Tools;

/// <summary>How full the battery is, and how fast it empties.</summary>
struct DevelopmentMonitoringBatterySnapshot
{
    public bool IsAvailable;
    public float LevelPercent;
    public string? StatusText;
    public bool HasDischargeRate;

    /// <summary>Percentage points.</summary>
    public float DischargeRatePerHour;
}
