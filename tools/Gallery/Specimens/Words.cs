/*
 * Arranges the pieces around a board at fixed places: the place name and word pill above, a board
 * of 7 by 3 cells with two capsules, and three round buttons below with a ring, a price and a
 * badge. The local function Lay turns cell positions into the board's coordinates.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>What surrounds a board: the word being drawn, capsules, boosters and the name of the place.</summary>
sealed class Words : Specimen
{
    public override Vector2 Size => new(375, 420);

    public override void Build(Ui ui)
    {
        ui.Form(Vista.Dune.Sky, 0, 0).Transform.Fill();
        ui.PlaceName(Journey.Name).At(0, 180);
        ui.WordPill(Color.Hex("00bfc6"), BonusTicket.Word).At(0, 110);

        const float cell = 41.5f;
        ui.Board(new Vector2(7, 3) * cell).At(0, 5);
        Lay("ff5044", -3, 0, 1, 0).IsDragged = false;
        Lay("00bfc6", 1, -1, 3, 1).IsDragged = true;

        var bank = ui.RoundButton(Icons.WordBank, 48, 27).At(-110, -120);
        ui.In(bank.Get<Block>()!.Face).Ring(41, Hue.Saffron, 0.62f);
        var hint = ui.RoundButton(Icons.Hint, 54).At(0, -120);
        ui.Below(hint).PriceTag(Icons.Coin, "60");
        var flip = ui.RoundButton(Icons.Flip, 54).At(110, -120);
        ui.Below(flip).Badge("2");

        // Cells count from the board's middle, -3 to 3 across and -1 to 1 up. The 5 repeats the
        // board's own height and must change with it: cell (1, -1) lands at (41.5, -36.5).
        Capsule Lay(string color, int fromX, int fromY, int toX, int toY)
        {
            var capsule = ui.Capsule(Color.Hex(color), cell);
            capsule.Span(new Vector2(fromX * cell, 5 + fromY * cell), new Vector2(toX * cell, 5 + toY * cell));
            return capsule;
        }
    }
}
