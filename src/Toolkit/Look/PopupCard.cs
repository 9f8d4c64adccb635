using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;

namespace Tervin.Trellan.Look;

/// <summary>
/// A popup over a dimmed screen: a card with its title on a plate, below the picture of a place or across the upper edge.
/// A popup controller moves it as its <see cref="AnimatedView"/> says.
/// </summary>
public sealed class PopupCard : Component
{
    const float Width = 319;
    const float Inset = 10;
    const float PictureHeight = 112;

    /// <summary>Just above the middle, where the eye expects it.</summary>
    internal const float HeadRise = 7.5f;

    Block _card = null!;
    Picture? _postcard;

    /// <summary>The inner width, for wells and bars.</summary>
    public const float InnerWidth = Width - 2 * Inset;

    public Dim Dim { get; private set; } = null!;

    /// <summary>A plain card has none.</summary>
    public Caption Title { get; private set; } = null!;

    /// <summary>Sits on the corner; a plain card has none.</summary>
    public Button CloseButton { get; private set; } = null!;

    /// <summary>What the popup is about, or its whole picture where that is its own.</summary>
    public Picture Thing { get; private set; } = null!;

    /// <summary>The time that is left; only a card that is nearly all picture has it.</summary>
    public Caption Clock { get; internal set; } = null!;

    /// <summary>The card's own height, for content that is known late. Its middle stays where it is.</summary>
    public float Height
    {
        get => _card.Transform.Size.Y;
        set => _card.Transform.SizeDelta = new(Width, value);
    }

    /// <summary>The hand for what lies on the card.</summary>
    public Ui Content => new(_card.Object);

    /// <summary>Changes the place at the head of a card that has one.</summary>
    public void ShowPlace(string scenery)
    {
        if (_postcard != null)
            _postcard.Source = Sceneries.PostcardOf(scenery);
    }

    /// <summary>Ties the card to the foot of the screen, from where it grows upwards.</summary>
    public void StandAtFoot(float margin)
    {
        _card.Transform.Pivot = new(0.5f, 0);
        _card.At(Corner.Bottom, 0, margin);
    }

    /// <summary>A card with the picture of a place at its head.</summary>
    internal static PopupCard Add(Ui ui, string scenery, string title, float height)
    {
        var popup = Add(ui, height, HeadRise);
        popup._postcard = popup.Content.Postcard(scenery).At(Corner.Top, 0, -Inset - PictureHeight / 2);
        popup.AddTitle(title, PictureHeight);
        return popup;
    }

    /// <summary>A card with a picture of what it is about.</summary>
    internal static PopupCard Add(Ui ui, string icon, Vista vista, float height)
    {
        var popup = Add(ui, height, HeadRise);
        popup.Thing = popup.Content.ThingPicture(icon, vista);
        popup.AddTitle("", PictureHeight);
        return popup;
    }

    /// <summary>A card with a picture of its own, as high as it likes.</summary>
    internal static PopupCard Add(Ui ui, float pictureHeight, float height, float rise)
    {
        var popup = Add(ui, height, rise);
        var frame = popup.Content.Add<Clip>("Picture").At(Corner.Top, 0, -Inset - pictureHeight / 2);
        frame.Radius = Measures.ButtonRadius;
        frame.Transform.SizeDelta = new(InnerWidth, pictureHeight);
        popup.Thing = new Ui(frame.Object).Add<Picture>();
        popup.Thing.Transform.Fill();
        return popup;
    }

    /// <summary>A card without a picture.</summary>
    internal static PopupCard Add(Ui ui, string title, float height)
    {
        var popup = Add(ui, height);
        popup.AddTitleOnTop(title);
        return popup;
    }

    /// <summary>A plain card: no picture, no title and no button.</summary>
    internal static PopupCard Add(Ui ui, float height, float rise = 4)
    {
        var popup = ui.Add<PopupCard>();
        popup.Transform.Fill();
        ui = new Ui(popup.Object);
        popup.Dim = Dim.Add(ui);
        popup._card = CardStage.Add(ui).Card(Width, height).At(0, rise);
        popup._card.Transform.Turns = true;
        PopupPage.Move(popup, popup.Dim, popup._card.Transform);
        return popup;
    }

    /// <summary>The plate lies across the lower edge of a picture.</summary>
    internal void AddTitle(string title, float pictureHeight, float? narrowest = null)
    {
        var plate = narrowest is { } width ? Content.NamePlate(title, width, widest: InnerWidth - 40) : Content.NamePlate(title);
        Title = plate.At(Corner.Top, 0, -Inset - pictureHeight);
        AddCloseButton();
    }

    /// <summary>The plate lies across the upper edge of the card.</summary>
    internal void AddTitleOnTop(string title)
    {
        Title = Content.NamePlate(title, 176, widest: 248).At(Corner.Top);
        AddCloseButton();
    }

    internal void AddCloseButton() => CloseButton = Content.CloseButton();
}
