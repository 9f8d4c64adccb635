using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>How a finished saying looks: set like a good title page, with its voice below.</summary>
public static class QuoteTemplates
{
    /// <summary>Sayings that need more rows are set smaller.</summary>
    const int MostShortRows = 3;

    /// <summary>The season hangs down on both sides of the menu.</summary>
    const float BetweenLeaves = 290;

    /// <summary>From the middle of the head to the paper's upper edge, at the end of a puzzle.</summary>
    const float Drop = 20;

    static readonly TextStyle Short = Lettering.Label with { Size = 21, LineSpacing = 0.96f };
    static readonly TextStyle Long = Lettering.Label with { Size = 17, LineSpacing = 0.97f };
    static readonly TextStyle OnPaper = Lettering.Label with { Size = 18.5f, Weight = 700, LineSpacing = 1.03f };
    static readonly TextStyle Voice = Lettering.Label with { Size = 13.5f };

    /// <summary>In the place of the game's name.</summary>
    public static readonly Template<QuoteView> InMenu = new("Quote", static (view, ui) =>
    {
        AddParts(view, ui);
        var voice = ui.Text("", Voice);
        view.AuthorGroup = voice.Add<Group>();
        view.QuotationMarkGroup.At(0, 56);
        view.Show = record =>
        {
            Set(Short);
            if (view.QuoteText.Layout.Lines.Count > MostShortRows)
                Set(Long);
            voice.SetTextRtl(record.Author == "" ? "" : Localization.GetText("SayingVoiceText").Fill(record.Author));
            var height = view.QuoteText.Transform.SizeDelta.Y;
            view.QuoteText.At(0, 33 - height / 2);
            view.AuthorGroup.At(0, 33 - height - 12);

            void Set(TextStyle style)
            {
                view.QuoteText.Style = style;
                view.QuoteText.SetTextRtl(record.Quote);
                view.QuoteText.InEvenRows(BetweenLeaves);
            }
        };
    });

    /// <summary>On a sheet of paper, at the end of its puzzle.</summary>
    public static readonly Template<QuoteView> AtEnd = new("FinishedQuote", static (view, ui) =>
    {
        var paper = ui.Sheet(319, 100, Measures.BoardRadius).At(0, 0);
        paper.Face.Stroke = new Stroke(Palette.Sand, 1, 5);
        AddParts(view, ui);
        var voice = ui.Voice(10.5f);
        view.AuthorGroup = voice.Add<Group>();
        view.Show = record =>
        {
            view.QuoteText.Style = OnPaper;
            view.QuoteText.SetTextRtl(record.Quote);
            view.QuoteText.InEvenRows(270);
            voice.Text = record.Author;
            var text = view.QuoteText.Transform.SizeDelta.Y;
            var height = text + 82;
            paper.Transform.SizeDelta = new(319, height);
            paper.At(0, -Drop - height / 2);
            view.QuotationMarkGroup.At(0, -Drop - 4);
            view.QuoteText.At(0, -Drop - 33 - text / 2);
            view.AuthorGroup.At(0, -Drop - height + 23);
        };
    });

    static void AddParts(QuoteView view, Ui ui)
    {
        view.Transform.SizeDelta = new(336, 170);
        view.RootGroup = view.Add<Group>();
        view.Add<HitArea>();
        view.Button = view.Add<Button>();
        view.QuotationMarkGroup = ui.Icon(Icons.Quote, 48).Add<Group>();
        view.QuoteText = ui.Text("", Short);
    }
}
