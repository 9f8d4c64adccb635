using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>The question before everything is deleted. While the answer is awaited, a ring around the portrait grows and shrinks.</summary>
public sealed class AccountDeletionView : Component
{
    const float TextWidth = 263;
    const float TextTop = 158;
    const float ButtonRoom = 118;

    public static readonly Template<AccountDeletionView> Template = new(nameof(AccountDeletionView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.ThingCard(Icons.AccountOff, Vista.Dusk, height: 350);
        ui = view.Card.Content;
        view._waiting = ui.Ring(77, Hue.Saffron).At(Corner.Top, 0, -55);
        view._waiting.Add<LoadingIndicator>();
        view._waiting.Object.Active = false;
        view._text = ui.Text("", Lettering.Body with { Color = Palette.Ink, LineSpacing = 1.062f });
        view.Confirm = ui.Button("", Hue.Cranberry, width: 244, height: 60, textSize: 22).At(Corner.Bottom, 0, 56);
    });

    Ring _waiting = null!;
    Label _text = null!;

    public PopupCard Card { get; private set; } = null!;

    public Button Confirm { get; private set; } = null!;

    /// <summary>Shows the question; the card is as high as it needs.</summary>
    public void Ask(string question)
    {
        _text.SetTextRtl(question);
        var height = _text.InEvenRows(TextWidth).Transform.Size.Y;
        _text.At(Corner.Top, 0, -TextTop - height / 2);
        Card.Height = TextTop + height + ButtonRoom;
    }

    /// <summary>Leaves nothing but the place behind; nothing can be touched any more.</summary>
    public void Vanish() => Card.Add<Group>().FadeTo(0, Moves.PopupOut);

    public void ShowWaiting()
    {
        Confirm.Interactable = false;
        Card.CloseButton.Object.Active = false;
        Card.Thing.Transform.SizeDelta = new(62);
        _waiting.Object.Active = true;
    }
}
