using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.Board.WordList;

/// <summary>How the list of words looks.</summary>
public static class WordListTemplates
{
    /// <summary>From the upper edge to the first row: the title stands there.</summary>
    const float HeaderHeight = 29.7f;

    /// <summary>From the last row to the lower edge: the word that is drawn is shown there.</summary>
    const float FooterHeight = 27.7f;

    const float RowWidth = 300;

    /// <summary>From the middle to the counter's left end.</summary>
    const float CounterReach = 173.5f;

    public static readonly Template<WordListView> List = new("WordList", static (view, ui) =>
    {
        view.Transform.AnchorMin = new Vector2(0, 1);
        view.Transform.AnchorMax = Vector2.One;
        view.Transform.Pivot = new Vector2(0.5f, 1);
        view.Transform.SizeDelta = Vector2.Zero;
        view.CanvasGroup = view.Add<Group>();
        view.Measures = new WordListMeasures
        {
            MinFontSize = 15,
            MaxFontSize = Lettering.WordList.Size,
            HorizontalSpacing = 22,
            VerticalSpacing = 24 - 1.2f * Lettering.WordList.Size,
        };

        view.HeaderText = ui.Text("", Lettering.ListTitle).At(Corner.Top, 0, -13);
        view.WordHolder = ui.Inside("Words").Parent.Transform;
        view.WordHolder.AnchorMin = new Vector2(0.5f, 0);
        view.WordHolder.AnchorMax = new Vector2(0.5f, 1);
        view.WordHolder.OffsetMin = new Vector2(-RowWidth / 2, FooterHeight);
        view.WordHolder.OffsetMax = new Vector2(RowWidth / 2, -HeaderHeight);
        view.CounterHolder = ui.Inside("Counter").Parent.Transform;
        view.CounterHolder.Pin(new Vector2(0.5f, 1), new Vector2(-CounterReach, -13), Vector2.Zero);
    });

    public static readonly Template<WordListWordView> Word = new("ListedWord", static (view, ui) =>
    {
        view.Transform.Turns = true;
        view.CenterBackAddon = ui.Add<Picture>("BackAddon").At(Corner.Left, -10.5f, 1.5f);
        view.CenterBackAddon.Transform.SizeDelta = new Vector2(20);
        // What is found swings out below the words before it rises to its counter.
        view.CenterBackAddon.Add<CurvePathBehaviour>().ControlPoints = [new(0.65f, 0.17f)];
        view.CenterBackAddon.Object.Active = false;
        view.Text = ui.Text("", Lettering.WordList);
        view.Text.Transform.Fill();
        view.FoundLine = ui.Form(Palette.Ink, 0, 2.2f, 1.1f);
        view.FoundLine.Object.Active = false;
        view.RightAddonParent = ui.Inside("RightAddon").Parent.Transform;
        view.RightAddonParent.Pin(new Vector2(1, 0.5f), new Vector2(12, 0), Vector2.Zero);
    });
}
