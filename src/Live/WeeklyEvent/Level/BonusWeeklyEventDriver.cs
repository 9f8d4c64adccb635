using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;

namespace Velk.WeeklyEvent;

/// <summary>Collects in a bonus round, which has no list that could show it.</summary>
public sealed class BonusWeeklyEventDriver : IInitializable, IDismissible
{
    [Resolve] readonly WeeklyEventItemCollector _collector = null!;

    public void Initialize() => this.FollowEvent<WordFoundEvent>(Collect);

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(Collect);

    void Collect(WordFoundEvent found)
    {
        if (found.Placement is { } placement)
            _collector.TryCollect(placement.Word);
    }
}
