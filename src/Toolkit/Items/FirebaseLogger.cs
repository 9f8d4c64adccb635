using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Items;

/// <summary>Reports where the player's coins and boosters come from and go to.</summary>
public sealed class FirebaseLogger : ItemLogger
{
    /// <summary>The name under which the inventories find their logger.</summary>
    public const string Id = "Firebase";

    [Resolve] readonly ScreenTracker _screenTracker = null!;
    [Resolve] readonly FinalInventory _finalInventory = null!;
    [Resolve] readonly ImmediateInventory _immediateInventory = null!;

    public override void Log(string id, int diff, int finalAmount, string? reason)
    {
        if (string.IsNullOrEmpty(reason))
            return;
        // What is still on its way belongs to the player already.
        var type = InventoryDefinitions.GetTypeForID(id);
        var total = _finalInventory.Get(type) + _immediateInventory.Get(type);
        Analytics.LogGameCurrencyChangeEvent(_screenTracker.ActiveScreen, id, diff, total, reason, []);
    }
}
