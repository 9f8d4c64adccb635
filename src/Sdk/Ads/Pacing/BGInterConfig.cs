using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>When an ad greets a player who comes back from elsewhere.</summary>
[JsonSerializable]
sealed class BGInterConfig
{
    /// <summary>Seconds that the player must have been away.</summary>
    [JsonAlias("required_time")] public int requiredTime;
    [JsonAlias("required_time_change")] public int requiredTimeChange;
    [JsonAlias("every_x_levels"), Between(0, int.MaxValue)] public int requiredTimeChangeLevelPeriod;
    [JsonAlias("minimum_required_time")] public int minimumRequiredTime;
    [JsonAlias("maximum_required_time")] public int maximumRequiredTime;
    [JsonAlias("minimum_level")] public int minimumLevel;

    /// <summary>Seconds away after which there is none; 0 or less for no limit.</summary>
    [JsonAlias("timeout")] public int timeout = -1;

    /// <summary>Scenes without such ads.</summary>
    [JsonAlias("restrictions")] public HashSet<string> restrictedScenes = [];
    [JsonAlias("pre_bg_inter_screen_enabled")] public bool preBgInterScreenEnabled;
}
