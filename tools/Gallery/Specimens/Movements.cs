/*
 * Plays two movements on a static scene: a found word swells and three stamps land on a card.
 * Build creates the word and the stamps, then the local function Come moves them, once at the
 * start and again with every press of the button.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>How stamps land on a card, and how a found word swells.</summary>
sealed class Movements : Specimen
{
    public override double Seconds => 0.5;

    public override void Build(Ui ui)
    {
        ui.Form(Hue.Lagoon.DisabledFace, 0, 0).Transform.Fill();
        var word = ui.Capsule(Color.Hex("ff5044"), 46);
        word.Span(new Vector2(-90, 285), new Vector2(90, 285));
        ui.In(word).Text(BonusTicket.Word, Lettering.OnCapsule(24) with { Tracking = 18 });

        var card = ui.Card(319, 330);
        ui.In(card).NamePlate("Well done!").At(Corner.Top, 0, -8);
        ui.In(card).Well(299, 150).At(0, 45);
        // The order here is the order in which Come numbers the stamps, from left to right.
        Stamp[] stamps =
        [
            ui.In(card).Stamp(Icons.CoinsPile, "250", Vista.Dune, -3).At(-95, 45),
            ui.In(card).Stamp(Icons.Hint, "2", Vista.Lake).At(0, 46),
            ui.In(card).Stamp(Icons.Magnet, "1", Vista.Canyon, 3).At(95, 45),
        ];
        ui.In(card).PrimaryButton("Collect").At(0, -105).ButtonClickEvent += Come;
        // Called only after word and stamps are assigned, since Come uses both.
        Come();

        void Come()
        {
            word.Transform.Swell();
            // The stamps get 2, 3 and 4, so each is told a different turn.
            for (var i = 0; i < stamps.Length; i++)
                stamps[i].Transform.StampDown(i + 2);
        }
    }
}
