/*
 * Tells the shared controller of paid buttons what differs for the hint: its slot, its price, and
 * the level and first stock for unlocking.
 */
using Tervin.Engine;
using Tervin.Trellan.Items;

namespace Velk.Boosters;

public sealed class HintViewController : PaidBoosterController<HintView, HintInventoryItem, HintCommand>, IHintButtonAnchor
{
    protected override Transform Place => layout.BottomMiddleSlot1;

    protected override int Price => settings.PowerUp.HintPrice;

    protected override bool TryUnlock() =>
        settings.TryUnlock<HintInventoryItem>(settings.PowerUp.HintTutorialLevel, settings.PowerUp.InitialHint);
}
