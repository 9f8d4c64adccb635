using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Dialogs;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Dialogs;

/// <summary>A question of the system above everything else, while the game waits.</summary>
public sealed class DialogCard : Component
{
    /// <summary>Above the covers too: a payment may have to ask something.</summary>
    const int Layer = 110;

    const float TextWidth = 263;
    const float ButtonWidth = 236;
    const float ButtonGap = 16;
    const float Foot = 26;

    SystemDialog _dialog = null!;
    Hold _hold = null!;
    AnimatedView _motion = null!;
    bool _isOver;

    public static void Open(SystemDialog dialog)
    {
        var card = new Template<DialogCard>("SystemDialog", (card, ui) =>
        {
            card.Add<Canvas>().Layer = Layer;
            card._hold = card.Add<Hold>();
            card._dialog = dialog;
            card._motion = Draw(ui, dialog, card.Close).Get<AnimatedView>()!;
        }).Instantiate();
        card.Object.Persist();
        Selection.Select(card.Object.GetInChildren<TextField>()?.Object);
        card.Play(0, 1, card._motion.OpeningDuration, card._motion.Come);
    }

    /// <summary>The card with everything on it, for one who hears which answer was pressed.</summary>
    public static PopupCard Draw(Ui ui, SystemDialog dialog, Action<DialogAnswer> pressed)
    {
        var popup = PopupCard.Add(ui, height: 180, rise: 12);
        var card = popup.Content;
        var y = 42f;
        if (dialog.Title != "")
        {
            card.NamePlate("", 150, widest: 248).At(Corner.Top).Text = dialog.Title;
            y = 54;
        }

        var text = card.Text("", InfoPopupTemplates.Text with { Links = TextLinks.Look });
        text.SetTextRtl(TextLinks.MakeRoom(dialog.Message));
        text.InEvenRows(TextWidth);
        var rows = (text.Layout.Lines.Count - 1) * InfoPopupTemplates.RowPitch;
        text.At(Corner.Top, 0, -y - rows / 2);
        TextLinks.Add(text);
        y += rows + 28;

        if (dialog.Field is { } line)
        {
            AddField(card, line).At(Corner.Top, 0, -y + 4 - 23);
            y += 62;
        }
        for (var i = 0; i < dialog.Answers.Count; i++)
        {
            var height = i == 0 ? 60 : 52;
            AddButton(card, dialog.Answers[i], isFirst: i == 0, height, pressed).At(Corner.Top, 0, -y - height / 2);
            y += height + ButtonGap;
        }
        popup.Height = y - ButtonGap + Foot;
        return popup;
    }

    protected override void OnUpdate()
    {
        if (_dialog.CanBeLeft && _hold.IsPressed(Key.Escape))
            Close(null);
    }

    static TextField AddField(Ui card, DialogField line)
    {
        var field = card.TextField(width: 256);
        field.SetWithoutNotify(line.Text);
        field.Changed = text => line.Text = text;
        line.Changed += text =>
        {
            if (field.Text != text)
                field.SetWithoutNotify(text);
        };
        return field;
    }

    static Button AddButton(Ui card, DialogAnswer answer, bool isFirst, float height, Action<DialogAnswer> pressed)
    {
        var button = isFirst
            ? card.PrimaryButton("", width: ButtonWidth, height: height, textSize: 24)
            : card.SecondaryButton("", width: ButtonWidth, height: height);
        var caption = button.Get<Caption>()!;
        caption.Padding = 16;
        caption.Text = answer.Text;
        button.interactable = answer.IsEnabled;
        answer.EnabledChanged += () => button.interactable = answer.IsEnabled;
        button.ButtonClickEvent += () => pressed(answer);
        return button;
    }

    void Close(DialogAnswer? answer)
    {
        if (_isOver)
            return;
        _isOver = true;
        // The game waits until the card has gone, so that a second click does not reach what lies below.
        Play(1, 0, _motion.ClosingDuration, _motion.Leave).OnComplete(Object.Destroy);
        answer?.Press();
    }

    Tween Play(float from, float to, double seconds, Action<float> show) => Tweens.Number(from, to, seconds, show).InRealTime().TiedTo(Object);
}
