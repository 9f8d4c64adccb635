/*
 * Tells the shared controller of paid buttons the magnet's slot, price and unlocking, and adds a
 * condition: the button can act only while MagnetReach allows it.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Velk.Board.Grid;

namespace Velk.Boosters;

public sealed class MagnetViewController : PaidBoosterController<MagnetView, MagnetInventoryItem, MagnetCommand>, IMagnetButtonAnchor
{
    [Resolve] readonly MagnetReach _reach = null!;
    [Resolve] readonly IBoardClearBudget _budget = null!;

    protected override Transform Place => layout.BottomMiddleSlot2;

    protected override int Price => settings.PowerUp.MagnetPrice;

    protected override bool CanAct => _reach.CanAct;

    public override void Initialize()
    {
        base.Initialize();
        // CanAct depends on the letters left, so the button is refreshed whenever that budget
        // changes. Dismiss must take this off again, or the budget would go on calling a dismissed
        // controller.
        _budget.Changed += Refresh;
    }

    public override void Dismiss()
    {
        _budget.Changed -= Refresh;
        base.Dismiss();
    }

    protected override bool TryUnlock() =>
        settings.TryUnlock<MagnetInventoryItem>(settings.PowerUp.MagnetTutorialLevel, settings.PowerUp.InitialMagnet);
}
