using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Velk.Progression.Voyage;

namespace Velk.LevelEnd;

/// <summary>Brings the level's points to the player, with something more for a finished place.</summary>
public sealed class VoyageEndGameTransfer : IInitializable, IDismissible
{
    const string BONUS_SOURCE = "new_location";

    [Resolve] readonly ImmediateInventory _earned = null!;
    [Resolve] readonly FinalInventory _seen = null!;
    [Resolve(false)] readonly VoyageConfig? _voyage;

    public void Initialize()
    {
        if (_voyage == null)
            return;
        // After the progress data, which knows whether the place is finished.
        this.FollowStream<LevelCompletedStream>(AddBonus, LevelCompletedStream.Order.Prepare);
        this.FollowStream<LevelCompletedStream>(Deliver, LevelCompletedStream.Order.VoyageTransfer);
    }

    public void Dismiss()
    {
        if (_voyage == null)
            return;
        this.UnfollowStream<LevelCompletedStream>(AddBonus);
        this.UnfollowStream<LevelCompletedStream>(Deliver);
    }

    // Earned with the last word, like the level's points: whoever leaves during the celebration has it all the same.
    void AddBonus(LevelCompletedStream stream)
    {
        if (stream.LocationCompleted && _voyage!.NewLocationBonus > 0)
            _earned.Add<VoyageInventoryItem>(_voyage.NewLocationBonus, BONUS_SOURCE);
        stream.End();
    }

    void Deliver(LevelCompletedStream stream)
    {
        _earned.TransferAll<VoyageInventoryItem>().To(_seen);
        stream.End();
    }
}
