using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>How the saying is set above the board.</summary>
static class DailyWordListTemplates
{
    const float Width = 336;

    /// <summary>From the saying's last row to its voice, as a share of the letters' size.</summary>
    const float VoiceDistance = 1.48f;

    /// <summary>From the middle of the voice to its foot.</summary>
    internal const float VoiceReach = 7;

    /// <summary>Below the voice, for the word being drawn.</summary>
    const float FooterHeight = 31.7f;

    /// <summary>Longer sayings are set smaller.</summary>
    const int LongSaying = 85;

    public static readonly Template<DailyWordListView> List = new("DailyWordList", static (view, ui) =>
    {
        view.Transform.AnchorMin = new Vector2(0, 1);
        view.Transform.AnchorMax = Vector2.One;
        view.Transform.Pivot = new Vector2(0.5f, 1);
        view.Transform.SizeDelta = Vector2.Zero;
        view.CanvasGroup = view.Add<Group>();
        view.QuoteText = ui.Text("", Lettering.Label with { Weight = 700, LineSpacing = 1.04f });
        view.QuoteText.IsHittable = false;
        view.AuthorText = ui.Voice();
        view.SunPath = view.Add<CurvePathBehaviour>();
        view.SunPath.ControlPoints = [new Vector2(0.35f, 0.3f)];
    });

    /// <summary>Gives the saying its size and its place; from then on nothing in it moves.</summary>
    public static void Fit(DailyWordListView view, string quote)
    {
        var isLong = quote.Length >= LongSaying;
        var size = isLong ? 17.5f : 19.5f;
        view.QuoteText.Style = view.QuoteText.Style with { Size = size };
        view.QuoteText.InEvenRows(Width);
        var rows = view.QuoteText.Transform.SizeDelta.Y;
        var rowHeight = rows / view.QuoteText.Layout.Lines.Count;
        var top = (isLong ? 13 : 20) - rowHeight / 2;
        view.QuoteText.At(Corner.Top, 0, -top - rows / 2);
        var voice = top + rows - rowHeight / 2 + size * VoiceDistance;
        view.AuthorText.At(Corner.Top, 0, -voice);
        view.ContentHeight = voice + FooterHeight;
        view.Transform.SizeDelta = new Vector2(0, view.ContentHeight);
    }
}
