/*
 * Builds the cards that deal with privacy: a consent popup of three pages, a plain notice, and a
 * reminder with two answers. Each covers the screen through an OverlayCard and is laid out from
 * top to bottom in a CardColumn, whose Y tells how far down the card is filled. The consent itself
 * lives in the popup: taps call its methods, and handlers on popup.Changed bring switches,
 * sentences and corner buttons into line. None of them reads the state while being built, so
 * Changed must be raised before they show it.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Overlay;

/// <summary>What the questions about privacy look like. A yes and a no weigh the same.</summary>
public static class PrivacyTemplates
{
    const string Luggage = "pictures/privacy/luggage";
    const float LinkFoot = 24;

    /// <summary>From a switch to the right end of its well.</summary>
    const float SwitchInset = 45;
    const float TextInset = 18;

    static readonly TextStyle Question = Lettering.Counter with { Weight = 800, Align = TextAlign.Left };
    static readonly TextStyle Fact = Lettering.Body with { Color = Palette.Ink, Align = TextAlign.Left, Wraps = true, LineSpacing = 1.01f };
    static readonly TextStyle Detail = Fact with { Size = 12.5f, Color = Color.Hex("4A5C68"), LineSpacing = 0.94f };

    /// <summary>The question, with its two further pages.</summary>
    public static readonly Template<DefaultGdprPopup> Panel = new("PrivacyPanel", static (popup, ui) =>
    {
        var card = popup.Add<OverlayCard>();
        card.Cover(DrawingLayers.Privacy);
        card.Escaped = popup.GoBack;
        // All three pages are built at once and handed over inactive, in the order question,
        // facts, choices.
        popup.Pages = [AddPage(popup, ui, AskForConsent), AddPage(popup, ui, TellMore), AddPage(popup, ui, AddChoices)];
    });

    /// <summary>What a game without ads says about its reports.</summary>
    public static readonly Template<OverlayCard> Notice = new("PrivacyPopup", static (notice, ui) =>
    {
        // Escaped stays unset here, so Escape does nothing and the button is the way on.
        notice.Cover(DrawingLayers.Privacy);
        var column = CardColumn.BeginWithPicture(ui, Luggage, Localization.GetText("PrivacyText"));
        column.Say(Localization.GetText("PrivacyNoticeText"), gap: 28);
        column.Go(Localization.GetText("PrivacyContinueText"), PrivacyNoticeManager.ClosePopup);
        AddLinks(column);
    });

    /// <summary>For systems that ask by themselves: reminds whoever refused, in the system's own words.</summary>
    public static Template<OverlayCard> Reminder(string title, string message, Action positiveCallback, Action negativeCallback) => new("TrackingReminder", (reminder, ui) =>
    {
        reminder.Cover(DrawingLayers.Privacy);
        reminder.Escaped = () => Answer(negativeCallback);
        var column = CardColumn.BeginWithPicture(ui, Luggage, title);
        column.Say(message, gap: 28);
        column.Go(Localization.GetText("OpenSystemSettingsText"), () => Answer(positiveCallback), width: 236);
        column.Y += 16;
        var later = column.Put(column.Card.SecondaryButton("", width: 236, height: 52), 52);
        later.Get<Caption>()!.Label.SetLocalized("LaterText");
        OverlayClicks.Bind(later, () => Answer(negativeCallback));
        column.End();

        void Answer(Action answer)
        {
            // Leaving comes first: it shuts out further taps and Escape, so the callback is not
            // called again while the card closes. The callback itself does not wait for the
            // closing motion.
            reminder.Leave();
            answer();
        }
    });

    static SceneObject AddPage(DefaultGdprPopup popup, Ui ui, Action<DefaultGdprPopup, Ui> fill)
    {
        // From here on ui.Parent is the page itself, so that all the content hangs below it and
        // goes on and off with it.
        ui = ui.Inside("Page");
        ui.Parent.Transform.Fill();
        fill(popup, ui);
        ui.Parent.Active = false;
        return ui.Parent;
    }

    static void AskForConsent(DefaultGdprPopup popup, Ui ui)
    {
        var column = CardColumn.BeginWithPicture(ui, Luggage, Localization.GetText("PrivacyText"));
        column.Say(Localization.GetText("PrivacyQuestionText"), gap: 24);
        var well = column.Put(column.Card.Well(PopupCard.InnerWidth, 52), 52, gap: 18);
        // Positions count to the middle of a text, so half its width is added: 18 + 100 puts the
        // left edge of a text 200 wide at 18.
        column.Card.In(well).Text("", Question.DownTo(10), 200, 22).At(Corner.Left, TextInset + 100).SetLocalized("PrivacyAgreeText");
        AddSwitch(column.Card.In(well), popup, static popup => popup.HasConsent, popup.ToggleBoth).At(Corner.Right, -SwitchInset);
        column.Go(Localization.GetText("PrivacyPlayText"), popup.Save);
        AddLinks(column, ("PrivacyMoreText", popup.LearnMore), ("PrivacyChooseText", popup.OpenSettings));
    }

    static void TellMore(DefaultGdprPopup popup, Ui ui)
    {
        var column = CardColumn.BeginWithPicture(ui, Luggage, Localization.GetText("PrivacyFactsText"));
        // Sets the facts at a fixed depth, wherever the picture and title have left the column.
        column.Y = 161;
        foreach (var (icon, key) in ((string, string)[])[(Icons.Video, "PrivacyFactAdsText"), (Icons.Profile, "PrivacyFactDataText"), (Icons.Pencil, "PrivacyFactChangeText")])
        {
            var words = column.Card.Text(Localization.GetText(key), Fact).InEvenRows(222);
            // A row counts as 20 high. Two rows starting at 161 give a height of 40: words and
            // icon are centred at 181 down, and the next fact starts at 161 + 40 + 14 = 215.
            var (width, height) = (words.Transform.SizeDelta.X, words.Layout.Lines.Count * 20);
            words.At(Corner.TopLeft, 64 + width / 2, -column.Y - height / 2);
            column.Card.Icon(icon, 31).At(Corner.TopLeft, 36, -column.Y - height / 2);
            column.Y += height + 14;
        }
        column.Y += 11;
        AddAnswer("PrivacyYesText", -1, popup.Support);
        AddAnswer("PrivacyNoText", 1, popup.Decline);
        // The two answers share one row and do not move the column themselves, so their height of
        // 56 is added once, after both.
        column.Y += 56;
        AddLinks(column, ("PrivacyChooseText", popup.OpenSettings));

        void AddAnswer(string key, int side, Action action)
        {
            // With centres 75 to either side and a width of 140, each button runs from 5 to 145
            // off the middle, which leaves 10 between them. Both have the same size and hue.
            var button = column.Card.Button("", Hue.Lagoon, width: 140, height: 56, textSize: 20, radius: 22).At(Corner.Top, side * 75, -column.Y - 28);
            button.Get<Caption>()!.Label.SetLocalized(key);
            OverlayClicks.Bind(button, action);
        }
    }

    static void AddChoices(DefaultGdprPopup popup, Ui ui)
    {
        var column = CardColumn.Begin(ui, Localization.GetText("PrivacyChoiceText"));
        column.Y = 36;
        var well = column.Card.In(column.Put(column.Card.Well(PopupCard.InnerWidth, 148), 148, gap: 24));
        // The heights count from the middle of the well, where the dividing line runs: one choice
        // sits above it, the other below.
        AddChoice(well, popup, "PrivacySuitingAds", 36, static popup => popup.Consent1Value, popup.Toggle1);
        AddChoice(well, popup, "PrivacyMeasuredAds", -37, static popup => popup.Consent2Value, popup.Toggle2);
        well.Form(Color.Hex("DCC9A0"), 263, 1.5f);

        var (shared, nothing) = (Localization.GetText("PrivacySharedText"), Localization.GetText("PrivacyNothingSharedText"));
        var top = column.Y;
        // Both sentences start at the same height, since only one is shown at a time. The column
        // goes on below the longer: if they end at 240 and 220, Y becomes 240 + 28 = 268, and the
        // button stays put when they change places.
        var sentences = (Shared: column.Say(shared, 0, 250), Nothing: default(Label)!);
        var longest = column.Y;
        column.Y = top;
        sentences.Nothing = column.Say(nothing, 0, 250);
        column.Y = MathF.Max(column.Y, longest) + 28;
        popup.Changed += () => (sentences.Shared.Object.Active, sentences.Nothing.Object.Active) = (popup.HasConsent, !popup.HasConsent);

        column.Go(Localization.GetText("PrivacySaveText"), popup.Save);
        AddLinks(column);
        var back = column.Card.Unturned().RoundButton(Icons.Back, 36, 20).At(Corner.TopRight, -12, -12);
        var close = column.Card.CloseButton();
        OverlayClicks.Bind(back, popup.GoBack);
        OverlayClicks.Bind(close, popup.GoBack);
        // Both buttons go back; PrivacyMode only decides whether the arrow or the cross is seen.
        popup.Changed += () => (back.Object.Active, close.Object.Active) = (!popup.PrivacyMode, popup.PrivacyMode);
    }

    /// <summary>
    /// The key is the stem of two texts: "PrivacySuitingAds" gives "PrivacySuitingAdsText" for the
    /// title and "PrivacySuitingAdsNoteText" for the note below it.
    /// </summary>
    static void AddChoice(Ui well, DefaultGdprPopup popup, string key, float y, Func<DefaultGdprPopup, bool> read, Action turn)
    {
        well.Text("", Question.DownTo(10), 190, 22).At(Corner.Left, TextInset + 95, y + 17).SetLocalized(key + "Text");
        var note = well.Text(Localization.GetText(key + "NoteText"), Detail).InEvenRows(196);
        note.At(Corner.Left, TextInset + note.Transform.SizeDelta.X / 2, y - 11);
        AddSwitch(well, popup, read, turn).At(Corner.Right, -SwitchInset, y + 1);
    }

    static Toggle AddSwitch(Ui ui, DefaultGdprPopup popup, Func<DefaultGdprPopup, bool> read, Action turn)
    {
        var toggle = ui.Toggle();
        // The toggle's new value is ignored: turn changes the popup's state, and the switch
        // follows that.
        toggle.Changed = _ =>
        {
            OverlayClicks.Play();
            turn();
        };
        // Set without notifying, or showing the state would call turn and change it again.
        popup.Changed += () => toggle.SetWithoutNotify(read(popup));
        return toggle;
    }

    /// <summary>Ends a card with its links; that to the policy only where there is one.</summary>
    static void AddLinks(CardColumn column, params ReadOnlySpan<(string TextKey, Action Action)> links)
    {
        // Added before the links are counted, so a card without links of its own still ends with
        // LinkFoot when there is a policy, and with 26 when there is none.
        if (PrivacyManager.HasPrivacyPolicy)
            links = [.. links, ("PrivacyPolicyLinkText", PrivacyManager.OpenPrivacyPolicyURL)];
        column.Link(links);
        column.End(links.Length == 0 ? 26 : LinkFoot);
    }
}
