using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>How the price of the next ad follows from those before it.</summary>
[JsonSerializable]
sealed class FlowConfig
{
    [JsonAlias("ceiling_factor")] public float ceilingFactor = 5;
    [JsonAlias("minimum_ceiling")] public float minimumCeiling = 0.25f;

    /// <summary>Minutes without an ad after which a new period begins.</summary>
    [JsonAlias("out_session_time_limit")] public float outSessionTimeLimit = 120;

    /// <summary>Minutes after which the ceiling is found out anew.</summary>
    [JsonAlias("in_session_time_limit")] public float inSessionTimeLimit = 60;

    public static FlowConfig Read(AdType adType) => RemoteConfigManager.GetJsonClass(
        "QZL_flow_" + adType.ToString().ToLowerInvariant(), new FlowConfig(), QuasselJson.BINDING_FLAGS);
}
