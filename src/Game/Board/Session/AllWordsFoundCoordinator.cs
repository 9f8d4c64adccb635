/*
 * Counts the found words, starting from the saved session, and sends a single event once the count
 * reaches the level's total. It checks at initialization if no scene transition is pending, again
 * when the scene is ready, and after each found word that has a placement. The routing chooses
 * which of two events goes out.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;

namespace Velk.Board.Session;

/// <summary>Announces, once, that the last word of the level is found.</summary>
public sealed class AllWordsFoundCoordinator : IInitializable, IDismissible
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordsFoundRouting _routing = null!;
    [Resolve] readonly SceneLoader _scenes = null!;

    int _foundCount;
    bool _allFoundFired;

    /// <summary>
    /// Without the first test a level with no words would be complete at once, as 0 &gt;= 0.
    /// </summary>
    bool IsComplete => _session.TotalWordCount > 0 && _foundCount >= _session.TotalWordCount;

    public void Initialize()
    {
        _foundCount = _session.FoundWordsCount;
        this.FollowEvent<WordFoundEvent>(Count);
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.SceneReady);
        if (!_scenes.TransitionPending)
            AnnounceIfComplete();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(Count);
        this.UnfollowStream<SceneLoadingStream>(Begin);
    }

    // The program may have ended between the last word and the end of the level, which comes now.
    void Begin(SceneLoadingStream stream)
    {
        stream.End();
        AnnounceIfComplete();
    }

    void Count(WordFoundEvent found)
    {
        if (found.Placement == null)
            return;
        _foundCount++;
        AnnounceIfComplete();
    }

    void AnnounceIfComplete()
    {
        if (_allFoundFired || !IsComplete)
            return;
        // Set before sending, so that a check set off by a listener cannot announce a second time.
        _allFoundFired = true;
        if (_routing.BroadcastSharedAllWordsFound)
            this.SendEvent(new AllWordsFoundEvent());
        else
            this.SendEvent(new BonusWordsFoundEvent());
    }
}
