/*
 * Builds the bank's popup in code and hands its parts to WordBankView. Most labels start empty,
 * for the controller to fill in its Build. The heights at which the parts stand, and whether
 * words, progress or buttons show, are settled later by WordBankView.Arrange.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Scrolling;

namespace Velk.Boosters.WordBank;

/// <summary>How the word bank looks.</summary>
static class WordBankTemplate
{
    const float TextWidth = PopupCard.InnerWidth - 16;

    /// <summary>How the letters lie around the bank.</summary>
    static readonly (float Tilt, float X, float Y)[] Tiles = [(-16, -104, 11), (10, -66, -9), (-9, 66, 5), (14, 106, -11)];

    public static readonly Template<WordBankView> Popup = new("WordBank", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.ThingCard(Icons.WordBank, Vista.Lake, 398);
        view.Card.Title.Text = Localization.GetText("wordbank.title");
        view.Card.Title.Transform.SizeDelta = new Vector2(176, 46);
        var around = ui.In(view.Card.Thing);
        var letters = Localization.GetText("wordbank.letters");
        // The translated letters may be fewer or more than the places for them: two letters fill
        // the first two, and a fifth is left out.
        for (var i = 0; i < Math.Min(letters.Length, Tiles.Length); i++)
            around.LetterTile(letters[i..(i + 1)], Tiles[i].Tilt).At(Tiles[i].X, Tiles[i].Y);

        var card = view.Card.Content;
        view.Motto = card.Text("", Lettering.Label.DownTo(10), TextWidth, 22);
        view.Description = card.Text("", Lettering.Body.DownTo(10), TextWidth, 22);
        // The height must equal WellHeight in WordBankView, which places what stands below by it.
        view.Well = card.Well(PopupCard.InnerWidth, 134);
        var well = card.In(view.Well);
        view.WordsTitle = well.Text("", Lettering.Label.DownTo(10), TextWidth, 22).At(Corner.Top, 0, -24);
        view.Words = well.Add<DynamicScroll>("Words");
        // Room for three columns of 88 and three rows of 28, the sizes WordBankView gives its
        // rows.
        view.Words.Transform.Pin(new Vector2(0.5f), new Vector2(0, -22), new Vector2(264, 84));

        var filling = card.Inside("Filling");
        view.Filling = filling.Parent.Transform;
        // Half of 276 to the right of -11.5 is 126.5, where the gift's circles stand.
        view.ProgressBar = filling.Progress(276, Hue.Saffron).At(-11.5f, 0);
        view.ProgressText = filling.Text("", Lettering.Counter with { Size = 12.5f }).At(-19.5f, 0);
        filling.Form(Palette.Paper, 46, 46, 23).At(126.5f, 0);
        view.Gift = filling.Form(Palette.Well, 40, 40, 20).At(126.5f, 0).Transform;

        var buttons = card.Inside("Buttons");
        view.Buttons = buttons.Parent.Transform;
        // From -149.5 to -19.5, and the next from -8.5 to 149.5: the pair is balanced about the
        // middle with 11 between.
        view.CollectButton = buttons.PrimaryButton("", width: 130, height: 60, textSize: 19).At(-84.5f, 0);
        view.DoubleRewardsButton = buttons.Button("", Hue.Lagoon, Icons.Play, 158, 60, 19).At(70.5f, 0);
    });
}
