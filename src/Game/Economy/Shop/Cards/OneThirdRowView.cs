/*
 * Places small shop cards side by side in a row, taking them over as its children.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Economy.Shop.Cards;

/// <summary>Carries up to three small cards, from the left on.</summary>
public sealed class OneThirdRowView : Component
{
    const float SlotSpacing = 9;

    public void SetSlots(IReadOnlyList<OneThirdItemView> cards)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i].Transform;
            card.Object.SetParent(Object, keepPlace: false);
            // Slot 1 is the middle: cards 88.3 wide lie at -97.3, 0 and 97.3, so a single card
            // stands on the left. The number isn't checked here; callers must keep to three.
            card.Pin(new(0.5f), new((card.Size.X + SlotSpacing) * (i - 1), 0), card.Size);
        }
    }
}
