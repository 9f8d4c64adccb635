using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Butterfly;

/// <summary>The garden with its four flowers, a line about the one that is here, and one button.</summary>
public sealed class ButterflyCollectionView : Component
{
    internal Dictionary<ButterflyColor, ButterflyCollectableView> Flowers { get; } = [];

    public PopupCard Card { get; internal set; } = null!;

    public Label Description { get; internal set; } = null!;

    public Button ActionButton { get; internal set; } = null!;

    public ButterflyCollectableView? GetCollectable(ButterflyColor color) => Flowers.GetValueOrDefault(color);

    public void SetActionButtonInteractable(bool isInteractable) => ActionButton.interactable = isInteractable;
}
