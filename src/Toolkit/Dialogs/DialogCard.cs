/*
 * Builds an overlay card from a SystemDialog and ties its controls to the dialog's data. Open
 * makes the card and decides how it may be left, while Draw lays out title, paragraphs, optional
 * field and answers by moving one shared column.Y. Draw only reports a pressed answer through its
 * callback, so the caller decides what happens to the card. The field and the buttons go on
 * listening to the dialog, so later changes show on the open card.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Dialogs;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Overlay;

namespace Tervin.Trellan.Dialogs;

/// <summary>A question of the system above everything else, while the game waits.</summary>
public static class DialogCard
{
    const float ButtonWidth = 236;
    const float ButtonGap = 16;
    const float ParagraphGap = 34;

    /// <summary>From the middle of the last line to the first answer.</summary>
    const float AnswerGap = 28;

    public static void Open(SystemDialog dialog)
    {
        var card = new Template<OverlayCard>("SystemDialog", (card, ui) =>
        {
            card.Cover(DrawingLayers.Dialog);
            if (dialog.CanBeLeft)
            {
                card.Escaped = () =>
                {
                    card.Leave();
                    dialog.Left?.Invoke();
                };
            }
            // The card is told to leave before the answer acts, so whatever Press starts does not
            // find it still waiting.
            Draw(ui, dialog, answer =>
            {
                card.Leave();
                answer.Press();
            });
        }).Instantiate();
        card.Object.Persist();
        // Without a text field this passes null to Select.
        Selection.Select(card.Object.GetInChildren<TextField>()?.Object);
    }

    /// <summary>The card with everything on it, for one who hears which answer was pressed.</summary>
    public static PopupCard Draw(Ui ui, SystemDialog dialog, Action<DialogAnswer> pressed)
    {
        var column = CardColumn.Begin(ui, dialog.Title, titleWidth: 150);
        // Each paragraph in even lines of its own.
        foreach (var paragraph in dialog.Message.Split("\n\n"))
            TextLinks.Add(column.Say(TextLinks.MakeRoom(paragraph), ParagraphGap, links: TextLinks.Look));
        // Swaps the gap after the last paragraph for the one before the answers: 28 - 34 moves Y
        // by -6.
        column.Y += AnswerGap - ParagraphGap;
        if (dialog.Field is { } line)
        {
            column.Y -= 4;
            column.Put(AddField(column.Card, line), 46, gap: 20);
        }
        for (var i = 0; i < dialog.Answers.Count; i++)
        {
            if (i > 0)
                column.Y += ButtonGap;
            // The first answer is the primary button, 60 high; the others are 52 high, each with a
            // gap of 16 before it.
            var height = i == 0 ? 60 : 52;
            column.Put(AddButton(column.Card, dialog.Answers[i], isFirst: i == 0, height, pressed), height);
        }
        return column.End();
    }

    static TextField AddField(Ui card, DialogField line)
    {
        var field = card.TextField(width: 256);
        field.SetWithoutNotify(line.Text);
        field.Changed = text => line.Text = text;
        // Text set from outside reaches the field without raising Changed, so the two handlers do
        // not call each other in a circle. The comparison leaves the field alone when the text
        // came from typing.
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
}
