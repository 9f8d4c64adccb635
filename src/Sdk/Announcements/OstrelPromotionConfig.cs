using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>When players hear of another game of the house, and where it is to be had.</summary>
[JsonSerializable]
sealed class OstrelPromotionConfig
{
    [JsonAlias("active")] public bool isActive;
    [JsonAlias("bundle_id")] public string bundleId = "";

    /// <summary>One for each <see cref="OstrelPromotionLinkType"/>; the first serves where one is missing.</summary>
    [JsonAlias("affiliate_links")] public List<string> affiliateLinks = [];
    [JsonAlias("cold_start_config")] public TriggerConfig coldStartConfig = new();
    [JsonAlias("after_ad_config")] public TriggerConfig afterAdConfig = new();

    [JsonSerializable]
    public sealed class TriggerConfig
    {
        public bool enabled = true;

        /// <summary>Starts, or levels, between two times.</summary>
        public int frequency = -1;
        [JsonAlias("min_level")] public int minLevel;

        /// <summary>How often in all; never when below 1.</summary>
        [JsonAlias("max_show_count")] public int maxShowCount = -1;

        public bool IsDue(int shownCount, int progress) => enabled && progress >= minLevel && shownCount < maxShowCount;
    }
}
