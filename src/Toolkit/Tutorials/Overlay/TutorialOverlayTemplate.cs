/*
 * Builds the hierarchy of the overlay and lays out its card. The template fills in the view's
 * properties when a view is made; FitText runs later, when a text is set or its place changes
 * size, and relies on the label, button and card that the template put there.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Tutorials;

/// <summary>How tutorials look.</summary>
static class TutorialOverlayTemplate
{
    const float Margin = 20;
    const float ButtonWidth = 66;

    /// <summary>From the middle of the screen to that of the upper and lower band.</summary>
    const float BandDistance = 161.5f;

    internal static readonly Vector2 Card = new(327, 52);

    static readonly TextStyle TextStyle = Lettering.Label with { Size = 16, LineSpacing = 0.963f };

    public static readonly Template<TutorialOverlayView> Overlay = new("TutorialOverlay", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Add<Canvas>().Order = DrawingOrders.Tutorial;
        view.CanvasGroup = view.Add<Group>();
        view.Blocker = ui.Add<HitArea>("Blocker").Transform.Fill().Object;
        view.FadePanel = Dim.Add(ui);
        // Dimming must not stop touches: that is left to the blocker, which a model switches on
        // separately.
        view.FadePanel.Get<Shape>()!.IsHittable = false;
        view.TopAnchor = ui.Inside("Top").Parent.Transform.Pin(new(0.5f), new(0, BandDistance), default);
        view.MiddleAnchor = ui.Inside("Middle").Parent.Transform;
        view.BottomAnchor = ui.Inside("Bottom").Parent.Transform.Pin(new(0.5f), new(0, -BandDistance), default);

        var card = ui.Sheet(Card.X, Card.Y);
        card.Face.Stroke = new Stroke(Palette.Sand.WithAlpha(0.8f), 1.5f, 4.5f);
        // The board below can be played through the card, but nobody presses a button that they don't see.
        card.Face.IsHittable = card.Edge.IsHittable = false;
        card.Add<HitArea>().LetsSwipesThrough = true;
        view.TextHolder = card.Transform;
        var face = new Ui(card.Face.Object);
        view.Text = face.Text("", TextStyle);
        view.Text.IsHittable = false;
        view.CloseButton = face.Button("", Hue.Paper, width: ButtonWidth, height: 36, textSize: 17);
        view.CloseButton.IsMain = true;
        view.CloseButtonLabel = view.CloseButton.Get<Caption>()!.Label;

        view.Arrow = ui.Pointer();
    });

    public static void FitText(TutorialOverlayView view, Vector2 least)
    {
        var hasButton = view.CloseButton.Object.Active;
        var label = view.Text;
        // Turned round with the language: the button stands where the text ends.
        var side = label.Style.IsRightToLeft ? -1 : 1;
        // On the usual card of 327 the text gets 327 - 106 = 221 with a button, and 287 without.
        var room = hasButton ? 2 * Margin + ButtonWidth : 2 * Margin;
        var start = label.Style.IsRightToLeft ? TextAlign.Right : TextAlign.Left;
        label.Style = label.Style with { Align = hasButton ? start : TextAlign.Center };
        var width = label.InEvenRows(least.X - room).Transform.SizeDelta.X;
        // Keeps the margin on the side where the text starts: a text 221 wide on a card of 327 is
        // moved by 20 - 53 = -33, so it begins at -143.5, which is 20 from the edge at -163.5.
        label.Transform.AnchoredPosition = new Vector2(hasButton ? side * (Margin + (width - least.X) / 2) : 0, 0);
        view.CloseButton.At(side * (least.X / 2 - 47), 2);
        // The 0 leaves the width to least. A text 19 high asks for 49 without a button, so the
        // usual 52 holds; with a button it gets 58.
        view.TextHolder.SizeDelta = Vector2.Max(least, new Vector2(0, hasButton ? MathF.Max(58, label.PreferredSize.Y + 16) : label.PreferredSize.Y + 30));
    }
}
