using System.Linq;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>What the settings of a race say of the other boats.</summary>
sealed class RaceBotConfig(RaceConfig config) : IBotConfig
{
    /// <summary>As many as there are lanes beside the player's.</summary>
    public const int RaceBotLaneCapacity = 4;

    public BotTier[] Tiers => config.BotTiers;

    public BotCurveShape CurveShape => config.CurveShape;

    public float TierVariance => config.TierVariance;

    public GapEffectConfig GapEffect { get; } = new(Sort(config.SpeedUp), Sort(config.SlowDown), config.GapDeadZone);

    public ReanchorAxis Axis => ReanchorAxis.Time;

    public int MaxBots => RaceBotLaneCapacity;

    static GapBucket[] Sort(GapBucket[]? ladder) => [.. (ladder ?? []).OrderBy(static bucket => bucket.Threshold)];
}
