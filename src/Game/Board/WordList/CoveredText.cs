using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;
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
        label.SetTextRtl(text.Replace(CoverRenderer.COVER_CHAR, Dot));
        if (label.Text.Contains(Dot))
            Spread(label, LabelLocalizationExtensions.Shape(word));
    }

    /// <summary>The letters that can be read keep their width; the dots share the rest.</summary>
    static void Spread(Label label, string word)
    {
        var (layout, style) = (label.Layout, label.Style);
        var whole = new TextLayout();
        whole.Set(word, style, default);
        var width = whole.Measure().X + style.Tracking;
        var (dots, open) = (0, 0f);
        for (var i = 0; i < layout.Count; i++)
        {
            if (label.Text[i] == Dot)
                dots++;
            else
                open += WidthOf(layout[i]);
        }

        // Along the line in the direction of reading.
        var direction = style.IsRightToLeft ? -1 : 1;
        var start = (style.Tracking - width) / 2;
        for (var i = 0; i < layout.Count; i++)
        {
            var isDot = label.Text[i] == Dot;
            var room = isDot ? (width - open) / dots : WidthOf(layout[i]);
            var place = direction * (start + room / 2);
            layout.SetPose(i, CharacterPose.None with { Offset = new Vector2(place - layout[i].Center.X, isDot ? Rise * layout.Size : 0) });
            start += room;
        }

        float WidthOf(TextCharacter character) => character.Right - character.Left + style.Tracking;
    }
}
