using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Board.Session;

namespace Velk.Achievements;

/// <summary>Tells the counters that the journey has gone on by a level. The puzzle of a day is none.</summary>
public sealed class GameCenterWinRelay : IInitializable, IDismissible
{
    [Resolve] readonly GameCenterService _service = null!;
    [Resolve] readonly ILevelSessionSummary _summary = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    // Later the level is the next one, and its hints are forgotten.
    public void Initialize() => this.FollowStream<LevelCompletedStream>(OnLevelWon, LevelCompletedStream.Order.Prepare);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(OnLevelWon);

    void OnLevelWon(LevelCompletedStream stream)
    {
        _service.OnLevelWon(_summary.WonWithoutHints, _progress.CurrentLevel);
        stream.End();
    }
}
