using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Who gets a gift for coming back, and how much.</summary>
[JsonSerializable]
sealed class ReengagementConfig
{
    public bool enabled;
    public float min_inactive_days = 30;
    public float no_ads_days;
}
