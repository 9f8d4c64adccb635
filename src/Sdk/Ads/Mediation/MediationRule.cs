using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Names the network that serves some players, and how much its ads count against others.</summary>
[JsonSerializable]
sealed class MediationRule
{
    [JsonAlias("n")] public string mediationName = Ads.DEFAULT_MEDIATION;
    [JsonAlias("m")] public float multiplier = 1;
    [JsonAlias("l")] public string levelInterval = "";
    [JsonAlias("c")] public LogicalExpression constraintLogic;
    [JsonAlias("d")] public string daysInterval = "";

    /// <summary>Whether it holds for everybody, as written.</summary>
    public bool IsUnlimited => IsUnbounded(levelInterval) && IsUnbounded(daysInterval);

    public static MediationRule? GetMainRule(IEnumerable<MediationRule>? rules) => rules?.FirstOrDefault(static rule => rule.IsUnlimited);

    public static string[] GetUniqueMediations(IEnumerable<MediationRule> rules) =>
        [.. rules.Select(static rule => rule.mediationName.ToLowerInvariant()).Distinct()];

    static bool IsUnbounded(string interval) => interval is "" or "-" or "0-";
}
