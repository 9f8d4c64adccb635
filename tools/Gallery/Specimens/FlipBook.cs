/*
 * Plays a row of icons on a card and, each time it is through, shows or hides a line of text
 * below. Turn drives this without end, as it hands itself to the animator as the callback for the
 * end.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Pictures that follow each other, on a card that has room for one more line now and then.</summary>
sealed class FlipBook : Specimen
{
    static readonly string[] Things = [Icons.Sun, Icons.Star, Icons.Coin, Icons.Compass, Icons.Butterfly];

    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var card = ui.Card(240, 190);
        // From here on the corners are those of the card, no longer those of the whole specimen.
        ui = ui.In(card);
        var book = ui.Icon(Things[0], 96).At(Corner.Top, 0, -70).Add<UISpriteAnimator>();
        book.Fps = 4;
        book.Parts = [new(Array.ConvertAll(Things, static thing => Icons.Load(thing)!)) { Way = UISpriteAnimationPart.Direction.ForwardPingPong, RunCount = 2 }];
        ui.Text("To and fro", Lettering.Label).At(Corner.Top, 0, -145);
        var more = ui.Build<PopupAdditionResizer>("More", (block, inner) =>
        {
            // The block is told which holder to resize, as its own parent is not set as such.
            block.MainHolder = card.Transform;
            block.Transform.SizeDelta = new(200, 40);
            inner.Text("and once again", Lettering.Body);
        }).At(Corner.Bottom, 0, 36);
        Turn();

        void Turn()
        {
            // Switched before playing, so the line stays as it is for one whole run of the
            // pictures.
            more.Object.Active = !more.Object.Active;
            book.Play(Turn);
        }
    }
}
