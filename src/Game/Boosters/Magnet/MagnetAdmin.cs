/*
 * Offers testers the magnet's stock and the level's magnet counts, and sends magnet commands for
 * them. Triggers take the player's way, through MagnetCommandHandler, so reach and payment are
 * still checked.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Velk.Board.Session;

namespace Velk.Boosters;

/// <summary>Lets testers use magnets without end.</summary>
public sealed class MagnetAdmin
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    [AdminValue("Magnet/Credits")]
    public int Credits
    {
        get => _inventory.Get<MagnetInventoryItem>();
        // The inventory is changed by a difference, not set: going from 3 to 10 adds 7, and
        // clearing 4 adds -4.
        set => _inventory.Add<MagnetInventoryItem>(value - Credits, "admin");
    }

    [AdminValue("Magnet/Used This Level")]
    public int UsedThisLevel => _session.MagnetUsedCount;

    [AdminValue("Magnet/Removed Cells")]
    public int RemovedCells => _session.MagnetStates.Count;

    [AdminMethod("Magnet/Trigger", 1)]
    [AdminMethod("Magnet/Trigger x3", 3)]
    public void Trigger(int times)
    {
        for (var i = 0; i < times; i++)
            this.SendEvent(new MagnetCommand());
    }

    [AdminMethod("Magnet/Add 5 Credits")]
    public void AddCredits() => Credits += 5;

    [AdminMethod("Magnet/Set Credits = 0")]
    public void ClearCredits() => Credits = 0;
}
