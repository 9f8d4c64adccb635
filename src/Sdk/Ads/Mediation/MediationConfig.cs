using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Which network serves each kind of ad, for which players.</summary>
[JsonSerializable]
sealed class MediationConfig
{
    public const string RC_KEY = "QZL_mediation_rules";

    [JsonAlias("b")] public MediationRule?[]? BannerRules;
    [JsonAlias("i")] public MediationRule?[]? InterstitialRules;
    [JsonAlias("r")] public MediationRule?[]? RewardedRules;

    /// <summary>One network for everything.</summary>
    public static MediationConfig GetSingleMediationConfig(string mediationName) => Of(new MediationRule { mediationName = mediationName });

    /// <summary>One network for everybody, and another that counts the more the younger the player is.</summary>
    public static MediationConfig GetSampleMediationConfig(string primaryMediation, string secondaryMediation)
    {
        (string Levels, float Multiplier)[] steps = [("-50", 5), ("51-150", 2), ("151-300", 1.5f), ("301-", 1.1f)];
        var rules = steps.Select(step => new MediationRule { mediationName = secondaryMediation, levelInterval = step.Levels, multiplier = step.Multiplier });
        return Of([new() { mediationName = primaryMediation }, .. rules]);
    }

    static MediationConfig Of(params MediationRule[] rules) => new() { BannerRules = rules, InterstitialRules = rules, RewardedRules = rules };
}
