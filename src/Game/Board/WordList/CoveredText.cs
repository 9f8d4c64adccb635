using System.Numerics;
using Tervin.Engine;
using Velk.Board.Covers;

namespace Velk.Board.WordList;

/// <summary>Shows a word whose covered letters are dots. It is as wide as the whole word, so that nothing moves when it opens.</summary>
static class CoveredText
{
    const char Dot = '•';

    /// <summary>Lifts a dot to the middle of the capitals, as a share of their size.</summary>
    const float Rise = 0.05f;

    public static void Show(Label label, string word, string text)
    {
        label.Text = text.Replace(CoverRenderer.COVER_CHAR, Dot);
        if (label.Text.Contains(Dot) && text.Length == word.Length)
            Spread(label, word);
    }

    /// <summary>The letters that can be read keep their width; the dots share the rest.</summary>
    static void Spread(Label label, string word)
    {
        var whole = new TextLayout();
        whole.Set(word, label.Style, default);
        var layout = label.Layout;
        var (dots, open) = (0, 0f);
        for (var i = 0; i < layout.Count; i++)
        {
            if (label.Text[i] == Dot)
                dots++;
            else
                open += layout[i].Right - layout[i].Left + label.Style.Tracking;
        }

        var width = whole.Measure().X + label.Style.Tracking;
        var share = (width - open) / dots;
        var left = -width / 2 + label.Style.Tracking / 2;
        for (var i = 0; i < layout.Count; i++)
        {
            var character = layout[i];
            var room = label.Text[i] == Dot ? share : character.Right - character.Left + label.Style.Tracking;
            layout.SetPose(i, CharacterPose.None with { Offset = new Vector2(left + room / 2 - character.Center.X, label.Text[i] == Dot ? Rise * layout.Size : 0) });
            left += room;
        }
    }
}
