using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.RateUs;

/// <summary>When players are asked.</summary>
[JsonSerializable]
public sealed class RateUsConfig
{
    /// <summary>The first level after which the question may come.</summary>
    [JsonAlias("level")]
    public int FirstShowLevel = 10;

    /// <summary>Days until those are asked again who gave five stars.</summary>
    [JsonAlias("cd_5_days")]
    public int FiveStarCooldownDays = 180;

    /// <summary>The same for all others.</summary>
    [JsonAlias("cd_low_days"), Between(1, 36_500)]
    public int LowStarCooldownDays = 60;
}
