using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Who gets a gift for coming back, and how much.</summary>
[JsonSerializable]
sealed class ReengagementConfig
{
    public bool enabled;
    [Between(1, 36_500)] public float min_inactive_days = 30;
    [Between(0, 365)] public float no_ads_days;
}
