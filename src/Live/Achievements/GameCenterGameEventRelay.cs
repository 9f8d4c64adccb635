using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Board.Session;
using Velk.Boosters;

namespace Velk.Achievements;

/// <summary>Tells the counters what happens in a level.</summary>
public sealed class GameCenterGameEventRelay : IInitializable, IDismissible
{
    [Resolve] readonly GameCenterService _service = null!;
    [Resolve] readonly ILevelSessionSummary _summary = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    public void Initialize()
    {
        this.FollowEvent<HintRevealGrantedEvent>(_service.OnHintUsed);
        this.FollowEvent<MagnetRevealGrantedEvent>(_service.OnMagnetUsed);
        this.FollowEvent<IWordFoundEvent>(OnWordFound);
        // Later the level is the next one, and its hints are forgotten.
        this.FollowStream<LevelCompletedStream>(OnLevelWon, LevelCompletedStream.Order.Prepare);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<HintRevealGrantedEvent>(_service.OnHintUsed);
        this.UnfollowEvent<MagnetRevealGrantedEvent>(_service.OnMagnetUsed);
        this.UnfollowEvent<IWordFoundEvent>(OnWordFound);
        this.UnfollowStream<LevelCompletedStream>(OnLevelWon);
    }

    void OnWordFound(IWordFoundEvent found)
    {
        if (found.Word is { Length: > 0 } word)
            _service.OnWordFound(word);
    }

    void OnLevelWon(LevelCompletedStream stream)
    {
        _service.OnLevelWon(_summary.WonWithoutHints, _progress.CurrentLevel);
        stream.End();
    }
}
