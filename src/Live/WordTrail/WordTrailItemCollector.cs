using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Velk.Board.Session;

namespace Velk.WordTrail;

/// <summary>Lets every word found in a level lead up the trail; for a while after some rewards, two steps at a time.</summary>
public sealed class WordTrailItemCollector : IInitializable, IDismissible
{
    [Resolve] readonly WordTrailController _trail = null!;
    [Resolve] readonly FinalInventory _inventory = null!;

    public void Initialize()
    {
        if (_trail.IsEnabled)
            this.FollowEvent<IWordFoundEvent>(Count);
    }

    public void Dismiss() => this.UnfollowEvent<IWordFoundEvent>(Count);

    void Count() => _trail.AddProgress(_inventory.Has<DoubleTrailProgressItem>() ? 2 : 1);
}
