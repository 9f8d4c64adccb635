using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.Progress;
using Velk.Board.Covers;
using Velk.Board.Levels;
using Velk.Board.Session;

namespace Velk.Butterfly;

/// <summary>Decides at the start of a level whether a butterfly comes, and to which word. The same for everybody in the same level.</summary>
public sealed class ButterflyLevelDirector : IInitializable
{
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly IWordCoverSideEffects _covers = null!;

    public void Initialize()
    {
        var level = _progress.CurrentLevel;
        if (!ShouldRoll(_butterfly.State, level, _config.MinLevel, _data.Data.LastRolledLevel, _session.SessionCount))
            return;
        // Whatever comes of it, each level has one chance.
        _data.SetLastRolledLevel(level);
        var rng = new PCGRandom(level * 31 + 17);
        if (DecideColor(_config, _data.Data, rng) is not { } color || SelectWord(_session.Level, rng) is not { } word)
            return;
        _covers.CoverWord(word.Word, HiddenStyle.LetterCovered);
        _butterfly.StartCatching(color, word.Word);
    }

    public static bool ShouldRoll(ButterflyState state, int level, int minLevel, int lastRolledLevel, int sessionCount) =>
        state == ButterflyState.Idle && level >= minLevel && level != lastRolledLevel && sessionCount == 1;

    /// <summary>The very first one is always orange, and takes no draw.</summary>
    public static ButterflyColor? DecideColor(ButterflyEventConfig config, ButterflyEventData data, PCGRandom rng) =>
        data.IsFirstButterfly ? ButterflyColor.Orange : RollColorPure(config, rng);

    public static ButterflyColor? RollColorPure(ButterflyEventConfig config, PCGRandom rng) => RollColorWithSample(config, rng.NextPercentage());

    public static ButterflyColor? RollColorWithSample(ButterflyEventConfig config, double sample)
    {
        // Rounded at each step, so that sums of fractions mean the same everywhere.
        var threshold = 0.0;
        foreach (var color in new[] { ButterflyColor.Orange, ButterflyColor.Golden, ButterflyColor.Purple, ButterflyColor.Blue })
        {
            threshold = Math.Round(threshold + config.GetProbability(color), 6);
            if (sample < threshold)
                return color;
        }
        return null;
    }

    public static WordPlacement? SelectWord(LevelData level, PCGRandom rng)
    {
        var border = level.Words.Where(word => IsBorderLineWord(word, level.Width, level.Height)).ToList();
        List<IReadOnlyList<WordPlacement>> choices =
        [
            [.. border.Where(static word => word.Direction is WordDirection.S or WordDirection.E)],
            [.. border.Where(static word => word.Direction is not (WordDirection.S or WordDirection.E))],
            level.Words,
        ];
        return choices.Find(static words => words.Count > 0) is { } words ? words[rng.NextInt(0, words.Count)] : null;
    }

    /// <summary>Whether a word runs along the rim, where it is easily seen.</summary>
    public static bool IsBorderLineWord(WordPlacement placement, int width, int height) => placement.Direction switch
    {
        WordDirection.N or WordDirection.S => placement.X == 0 || placement.X == width - 1,
        WordDirection.E or WordDirection.W => placement.Y == 0 || placement.Y == height - 1,
        _ => false,
    };
}
