using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Which network serves each kind of ad, for which players.</summary>
[JsonSerializable]
sealed class MediationConfig
{
    public const string RC_KEY = "QZL_mediation_rules";

    [JsonAlias("b"), WithGaps] public MediationRule[]? BannerRules;
    [JsonAlias("i"), WithGaps] public MediationRule[]? InterstitialRules;
    [JsonAlias("r"), WithGaps] public MediationRule[]? RewardedRules;

    /// <summary>The weakest class of device that loads from two places at once.</summary>
    [JsonAlias("dmt")] public int DoubleAdUnitMaxDeviceTier = 100;

    /// <summary>Loads of the regular place after which the dearer one is tried again.</summary>
    [JsonAlias("drt")] public int DoubleAdUnitRequestThreshold = 5;

    /// <summary>How many of the latest ads decide what the dearer place must bring.</summary>
    [JsonAlias("dcw")] public int DoubleAdUnitComparisonWindow = 5;

    /// <summary>How much more than the best of them: the first time, the second, and so on.</summary>
    [JsonAlias("dxm"), Filled] public float[] DoubleAdUnitMultipliers = [1.5f, 1.25f, 1.1f];

    public bool DoubleAdUnitDisabled => (int)DeviceClassifier.GetDeviceType() > DoubleAdUnitMaxDeviceTier;

    /// <summary>How much more than the best ad so far the dearer place must bring when it is tried for so many times already.</summary>
    public float MultiplierAfter(int requests) => DoubleAdUnitMultipliers[System.Math.Min(requests, DoubleAdUnitMultipliers.Length - 1)];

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
