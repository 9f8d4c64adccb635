using System;

namespace Velk.Race.Bots;

/// <summary>The share of the way that lies behind an opponent after a share of its time. Single precision throughout: every device must agree.</summary>
static class BotCurve
{
    public static float Base(BotCurveShape shape, float share) => share <= 0 ? 0 : share >= 1 ? 1 : shape switch
    {
        BotCurveShape.Linear => share,
        BotCurveShape.LateHeavy => share * share,
        BotCurveShape.EarlyHeavy => 1 - (1 - share) * (1 - share),
        _ => throw new ArgumentOutOfRangeException(nameof(shape)),
    };

    /// <summary>The share of the time after which a share of the way is done.</summary>
    public static float Inverse(BotCurveShape shape, float share) => share <= 0 ? 0 : share >= 1 ? 1 : shape switch
    {
        BotCurveShape.Linear => share,
        BotCurveShape.LateHeavy => MathF.Sqrt(share),
        BotCurveShape.EarlyHeavy => 1 - MathF.Sqrt(1 - share),
        _ => throw new ArgumentOutOfRangeException(nameof(shape)),
    };
}
