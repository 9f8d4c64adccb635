namespace Tervin.Quassel.Tools;

// How the ads of this run went.
public static partial class SuperUser
{
    public static AdStats BannerStats;
    public static AdStats RewardedStats;
    public static DetailedAdStats InterStats;

    static void ResetStats()
    {
        BannerStats = RewardedStats = default;
        InterStats = default;
    }
}

/// <summary>How often an ad was shown, and how often there was none.</summary>
public struct AdStats
{
    public int ImpressionCount;
    public int NoFillCount;
}

/// <summary>How often an ad was shown, and how often not, for each reason.</summary>
public struct DetailedAdStats
{
    public int ImpressionCount;
    public int NoFillCount;
    public int NoConnectionCount;
    public int CooldownCount;
    public int LowLevelCount;
    public int LowEcpmCount;
}
