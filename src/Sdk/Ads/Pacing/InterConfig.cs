using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>When interstitials may come, and how far apart.</summary>
[JsonSerializable]
sealed class InterConfig
{
    [JsonAlias("min_level")] public int minLevel;
    [JsonAlias("min_required_days")] public int minRequiredDays;
    [JsonAlias("constraint_logic")] public string constraintLogic = "AND";

    /// <summary>Seconds between two ads.</summary>
    [JsonAlias("default")] public int defaultInterval;

    /// <summary>Seconds that are added to it after every so many levels; less than 0 shortens it.</summary>
    [JsonAlias("change")] public int intervalChange;
    [JsonAlias("every_x_levels"), Between(0, int.MaxValue)] public int intervalChangeLevelPeriod;
    [JsonAlias("level_interval")] public int levelInterval;
    [JsonAlias("minimum")] public int minimumInterval;
    [JsonAlias("first_session_skip")] public bool firstSessionSkip;

    /// <summary>0 for any number.</summary>
    [JsonAlias("max_inter_per_session")] public int maxInterPerSession;
    [JsonAlias("reset_cooldown_after_rewarded")] public bool resetCooldownAfterRewarded;
    [JsonAlias("disable_b2b")] public bool disableB2B;
}
