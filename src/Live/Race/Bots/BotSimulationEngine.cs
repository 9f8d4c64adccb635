/*
 * Calculates where simulated opponents stand at any moment, without storing their positions. The
 * constructor draws levels, strengths and targets from the seed, and these stay fixed. Each query
 * then replays the logged adjustments from the start, segment by segment, and reads the score off
 * the last one reached. The log's two arrays must be equally long and its epochs ascending, which
 * is how BotProvider appends them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Race.Bots;

/// <summary>
/// Moves opponents along their curves. Where they are follows from their seed, the time and the stored adjustments alone, so that they
/// are the same after every restart: types, order and rounding of each calculation belong to that.
/// </summary>
sealed class BotSimulationEngine
{
    readonly IBotConfig _config;
    readonly BotState[] _bots;

    public BotSimulationEngine(int eventSeed, long startEpoch, IBotConfig config, IBotTargetResolver resolver)
    {
        _config = config;
        // The place in the shuffled bag becomes the opponent's index. The resolver is called while
        // the engine is still being built, so it must not ask for this engine's results.
        _bots = [.. AssignLevels(eventSeed, config.Tiers, config.MaxBots).Select((level, i) => Create(eventSeed, i, level, startEpoch, config.TierVariance, resolver))];
    }

    public IReadOnlyList<BotState> Bots => _bots;

    /// <summary>How far an opponent has come.</summary>
    public long ScoreAt(int index, long now, BotSimulationData log)
    {
        var bot = _bots[index];
        return now <= bot.StartEpoch ? 0 : ScoreOn(Follow(bot, now, log), now);
    }

    /// <summary>When it arrives.</summary>
    public long FinishEpoch(int index, BotSimulationData log) => Follow(_bots[index], long.MaxValue, log).End;

    /// <summary>Draws strengths out of a bag.</summary>
    static IEnumerable<byte> AssignLevels(int eventSeed, BotTier[] tiers, int maxBots)
    {
        // Two of level 1 and one of level 3 give 1, 1, 3; a negative count gives none. The shuffle
        // starts from this order, so rearranging the tiers changes the draw too.
        List<byte> pool = [.. tiers.SelectMany(static tier => Enumerable.Repeat(tier.Level, Math.Max(0, tier.Count)))];
        new PCGRandom(eventSeed).Shuffle(pool);
        // A limit of zero or less means no limit.
        return maxBots > 0 ? pool.Take(maxBots) : pool;
    }

    static BotState Create(int eventSeed, int index, byte level, long startEpoch, float variance, IBotTargetResolver resolver)
    {
        // Each index has dice of its own, so one opponent's draw does not depend on how many
        // others there are. Large seeds may wrap around.
        var draw = new PCGRandom(unchecked(eventSeed + index * 31 + 17)).NextPercentage();
        // Level 3 with a variance of 0.2 and a draw of 0.75 gives 0.6 + 0.05 = 0.65.
        var strength = Math.Clamp(level / 5f + (draw - 0.5f) * variance, 0, 1);
        var target = resolver.Resolve(index, strength);
        return new(index, level, strength, startEpoch, target.WindowEndEpoch, target.FinalScore);
    }

    /// <summary>The stretch that an opponent is on, after all adjustments before a moment.</summary>
    Segment Follow(in BotState bot, long until, BotSimulationData log)
    {
        var segment = new Segment(bot.StartEpoch, 0, bot.WindowEndEpoch, bot.FinalScore);
        for (var i = 0; i < log.ReanchorEpochs.Length; i++)
        {
            var epoch = log.ReanchorEpochs[i];
            // An entry at or before the segment's start has no stretch to change.
            if (epoch <= segment.Start)
                continue;
            // An entry at the asked moment does not count yet, and none counts after arrival.
            // Stopping here relies on ascending epochs.
            if (epoch >= until || epoch >= segment.End)
                break;
            segment = Reanchor(bot, segment, epoch, log.ReanchorTiers[i]);
        }
        return segment;
    }

    long ScoreOn(in Segment segment, long now)
    {
        if (now <= segment.Start)
            return segment.StartScore;
        // Together with the check above, this rules out a segment of zero length before the
        // division.
        if (now >= segment.End)
            return segment.EndScore;
        var share = (float)((double)(now - segment.Start) / (segment.End - segment.Start));
        // The curve begins anew in each segment: halfway through, LateHeavy has covered a quarter
        // of that segment's points.
        return segment.StartScore + Round((double)BotCurve.Base(_config.CurveShape, share) * (segment.EndScore - segment.StartScore));
    }

    Segment Reanchor(in BotState bot, in Segment current, long epoch, int signedTier)
    {
        // The new segment starts from the score already reached, so an adjustment causes no jump.
        var score = ScoreOn(current, epoch);
        var isSlower = signedTier <= 0;
        var change = _config.GapEffect.ChangeAt(signedTier);
        if (_config.Axis == ReanchorAxis.Score)
        {
            // The arrival stays and the goal moves. At 400 of 1000, a change of 0.1 gives 400 +
            // 660 = 1060. Counting from the original final score keeps repeated changes from
            // compounding.
            var goal = Math.Max(score, score + Round((double)(1 + change) * (bot.FinalScore - score)));
            // A slower tier cannot raise the current goal, and a faster one cannot lower it.
            goal = isSlower ? Math.Min(current.EndScore, goal) : Math.Max(current.EndScore, goal);
            return new(epoch, score, bot.WindowEndEpoch, Math.Max(score, goal));
        }
        // The inverse curve turns the score into the share of time it stands for. On a linear
        // curve at 400 of 1000, with a window of 100 and a change of 0.1, 0.6 * 100 * 0.9 = 54
        // remain. A final score below 1 would spoil the division and counts as nothing done.
        var done = bot.FinalScore < 1 ? 0 : BotCurve.Inverse(_config.CurveShape, (float)score / (float)bot.FinalScore);
        var left = (double)(1 - done) * (bot.WindowEndEpoch - bot.StartEpoch) * (double)(1 - change);
        var end = Math.Max(epoch, epoch + Round(left));
        // Slowing never brings the arrival forward, and speeding up never delays it.
        return new(epoch, score, isSlower ? Math.Max(current.End, end) : Math.Min(current.End, end), bot.FinalScore);
    }

    /// <summary>
    /// Halves go to the even neighbour: 2.5 becomes 2, and 3.5 becomes 4.
    /// </summary>
    static long Round(double value) => (long)Math.Round(value, MidpointRounding.ToEven);

    readonly record struct Segment(long Start, long StartScore, long End, long EndScore);
}
