using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;

namespace Tervin.Trellan.Overlay;

/// <summary>Fills a card from above, piece by piece. The card becomes as high as that needs.</summary>
sealed class CardColumn
{
    const float Rise = 12;
    const float TextWidth = 263;
    const float LinkGap = 26;
    const float NarrowestLinkGap = 10;

    /// <summary>The middle of the first line: on a bare card, below a title, below a picture.</summary>
    const float FirstLineAlone = 42;
    const float FirstLine = 54;
    const float FirstLineBelowPicture = 168;

    readonly PopupCard _popup;

    CardColumn(PopupCard popup) => _popup = popup;

    public Ui Card => _popup.Content;

    /// <summary>The picture, for what stands in it.</summary>
    public Ui Picture { get; private init; }

    /// <summary>How far down the card is filled.</summary>
    public float Y { get; set; }

    /// <param name="ui">Where the card stands.</param>
    /// <param name="title">What stands across its upper edge, if anything does.</param>
    /// <param name="titleWidth">The least width of that.</param>
    public static CardColumn Begin(Ui ui, string title, float titleWidth = 176)
    {
        var popup = PopupCard.Add(ui, 0, Rise);
        if (title == "")
            return new CardColumn(popup) { Y = FirstLineAlone };
        popup.Content.NamePlate("", titleWidth, widest: 248).At(Corner.Top).Text = title;
        return new CardColumn(popup) { Y = FirstLine };
    }

    /// <param name="ui">Where the card stands.</param>
    /// <param name="picture">The drawing at its head.</param>
    /// <param name="title">What stands across its lower edge.</param>
    /// <param name="titleWidth">The least width of that.</param>
    public static CardColumn BeginWithPicture(Ui ui, string picture, string title, float titleWidth = 200)
    {
        var popup = PopupCard.Add(ui, 0, Rise);
        var head = popup.Content.Add<Clip>("Head").At(Corner.Top, 0, -66);
        head.Transform.SizeDelta = new(PopupCard.InnerWidth, 112);
        head.Radius = Measures.ButtonRadius;
        head.Transform.Turns = false;
        var drawing = new Ui(head.Object).Add<Picture>("Picture");
        drawing.Source = Resources.Load<VectorPicture>(picture);
        drawing.Transform.Fill();
        popup.Content.NamePlate("", titleWidth, widest: 262).At(Corner.Top, 0, -122).Text = title;
        return new CardColumn(popup) { Y = FirstLineBelowPicture, Picture = new Ui(head.Object) };
    }

    /// <summary>Lines of about the same length; the place of the next piece is that far below the middle of the last one.</summary>
    public Label Say(string text, float gap, float width = TextWidth, LinkLook? links = null)
    {
        var label = Card.Text(text, InfoPopupTemplates.Text with { Links = links }).InEvenRows(width);
        var rows = (label.Layout.Lines.Count - 1) * InfoPopupTemplates.RowPitch;
        label.At(Corner.Top, 0, -Y - rows / 2);
        Y += rows + gap;
        return label;
    }

    /// <summary>Places a piece of a known height in the middle.</summary>
    public T Put<T>(T piece, float height, float gap = 0) where T : Component
    {
        piece.At(Corner.Top, 0, -Y - height / 2);
        Y += height + gap;
        return piece;
    }

    /// <summary>The button that leads on.</summary>
    public void Go(string text, Action action, float width = 220)
    {
        var button = Put(Card.PrimaryButton("", width: width, height: 60, textSize: 24), 60);
        button.Get<Caption>()!.Text = text;
        OverlayClicks.Bind(button, action);
    }

    /// <summary>Small words at the foot, which can be pressed.</summary>
    public void Link(params ReadOnlySpan<(string TextKey, Action Action)> links)
    {
        if (links.Length == 0)
            return;
        Y += 30;
        var buttons = new Button[links.Length];
        var words = 0f;
        for (var i = 0; i < links.Length; i++)
        {
            buttons[i] = Card.LinkButton(Localization.GetText(links[i].TextKey));
            OverlayClicks.Bind(buttons[i], links[i].Action);
            words += buttons[i].Transform.SizeDelta.X;
        }
        var gap = links.Length == 1 ? 0 : Math.Clamp((PopupCard.InnerWidth - words) / (links.Length - 1), NarrowestLinkGap, LinkGap);
        var x = -(words + gap * (links.Length - 1)) / 2;
        foreach (var button in buttons)
        {
            var width = button.Transform.SizeDelta.X;
            button.At(Corner.Top, x + width / 2, -Y);
            x += width + gap;
        }
    }

    public PopupCard End(float foot = 26)
    {
        _popup.Height = Y + foot;
        return _popup;
    }
}
