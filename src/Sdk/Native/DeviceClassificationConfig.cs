using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Native;

/// <summary>How much each part of a device counts, and where the classes part.</summary>
[JsonSerializable]
sealed class DeviceClassificationConfig
{
    public IOSConfig iosConfig = new();
    public AndroidConfig androidConfig = new();

    [JsonSerializable]
    public sealed class IOSConfig
    {
        [JsonAlias("iphone_tier1_start")] public int iPhoneTier1Start = 12;
        [JsonAlias("iphone_tier2_start")] public int iPhoneTier2Start = 10;
        [JsonAlias("ipad_tier1_start")] public int iPadTier1Start = 6;
    }

    [JsonSerializable]
    public sealed class AndroidConfig
    {
        [JsonAlias("memory_coefficient")] public float memoryCoefficient = 0.3f;
        [JsonAlias("gpu_coefficient")] public float gpuCoefficient = 0.4f;
        [JsonAlias("api_level_coefficient")] public float apiLevelCoefficient = 0.3f;

        /// <summary>Gigabytes that are rated with 100.</summary>
        [JsonAlias("memory_upper_bound"), Between(1, 1000)] public float memoryUpperBound = 8;

        /// <summary>The lowest scores of the second class and of the first.</summary>
        [JsonAlias("tier_thresholds")] public List<float> tierThresholds = [50, 75];
    }
}
