using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;

namespace Velk.Board.Session;

/// <summary>Announces, once, that the last word of the level is found.</summary>
public sealed class AllWordsFoundCoordinator : IInitializable, IDismissible
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordsFoundRouting _routing = null!;

    int _foundCount;
    bool _allFoundFired;

    bool IsComplete => _session.TotalWordCount > 0 && _foundCount >= _session.TotalWordCount;

    public void Initialize()
    {
        _foundCount = _session.FoundWordsCount;
        this.FollowEvent<WordFoundEvent>(Count);
    }

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(Count);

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
        _allFoundFired = true;
        if (_routing.BroadcastSharedAllWordsFound)
            this.SendEvent(new AllWordsFoundEvent());
        else
            this.SendEvent(new BonusWordsFoundEvent());
    }
}
