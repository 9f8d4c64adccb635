using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Who is graded for missed ads, and how.</summary>
[JsonSerializable]
sealed class PenaltyConfig
{
    /// <summary>The sessions that count; 0 for no grading, as where a remote value doesn't say.</summary>
    [JsonAlias("session_limit")] public int sessionLimit;
    [JsonAlias("minimum_progress")] public int minimumProgress = 50;

    /// <summary>Percent of the ads that were watched; each one missed raises the grade.</summary>
    public int[] thresholds = [10, 25, 50, 75];
}
