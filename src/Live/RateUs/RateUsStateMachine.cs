using System;

namespace Velk.RateUs;

/// <summary>Decides whether it is time to ask.</summary>
public static class RateUsStateMachine
{
    public const int MostStars = 5;

    /// <summary>Whoever was content is left alone at least so long, whatever the settings say.</summary>
    const int FIVE_STAR_HARD_FLOOR_DAYS = 180;

    public static bool ShouldShow(int justCompletedLevel, long lastShownUtcTicks, int lastVotedStars, RateUsConfig config, DateTime nowUtc)
    {
        if (justCompletedLevel < config.FirstShowLevel)
            return false;
        if (lastShownUtcTicks == 0)
            return true;
        var cooldown = lastVotedStars == MostStars ? Math.Max(FIVE_STAR_HARD_FLOOR_DAYS, config.FiveStarCooldownDays) : config.LowStarCooldownDays;
        var elapsed = TimeSpan.FromTicks(nowUtc.Ticks - lastShownUtcTicks);
        // A clock that was set back must not silence the question for years.
        return elapsed < TimeSpan.Zero || elapsed.TotalDays >= cooldown;
    }
}
