/*
 * Fills a bundle's card with its title, an optional badge and a row of tiles, one for each
 * consumable item. ProductCard.Configure calls Show again whenever the card gets another product,
 * so everything here must also undo what the last product left.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>Several things at once, for less than they cost one by one.</summary>
public sealed class BundleView : ProductCard
{
    const float TileStep = 51;

    /// <summary>
    /// Only grows: tiles that are not needed are switched off and kept for a larger bundle.
    /// </summary>
    readonly List<BundleContentView> _tiles = [];

    public Label Title { get; set; } = null!;

    public Caption Badge { get; set; } = null!;

    /// <summary>Where the contents lie.</summary>
    public Transform Items { get; set; } = null!;

    /// <summary>How the things of the inventory look.</summary>
    public InventoryItemConfigProvider? Looks { get; set; }

    protected override void Show(IAPConfig product)
    {
        Title.SetLocalized(product.DisplayName);
        Badge.Object.Active = product.BadgeText != "";
        if (product.BadgeText != "")
            Badge.Label.SetLocalized(product.BadgeText);

        var contents = product.ConsumableItems;
        while (_tiles.Count < contents.Count)
            _tiles.Add(BundleContentView.Template.Instantiate(Items.Object));
        // Runs over all tiles, not just the contents, to hide those left from a larger bundle.
        for (var i = 0; i < _tiles.Count; i++)
        {
            var tile = _tiles[i];
            tile.Object.Active = i < contents.Count;
            if (!tile.Object.Active)
                continue;
            tile.Configure(Looks?.GetIcon(contents[i].ItemType), contents[i].Amount);
            // Centres the row about 0: three tiles lie at -51, 0 and 51, two at -25.5 and 25.5.
            tile.Transform.AnchoredPosition = new((i - (contents.Count - 1) / 2f) * TileStep, 0);
        }
    }
}
