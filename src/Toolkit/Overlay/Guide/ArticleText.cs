using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Overlay;

/// <summary>The words of an article: their links are underlined, and an arrow follows one that leads out of the game.</summary>
sealed class ArticleText : Component
{
    const float ArrowSize = 13;

    /// <summary>How the guide marks the end of a link that leaves it.</summary>
    const string OutsideMark = " (extlink) </a>";

    /// <summary>Keeps a place for the arrow, on the line of the word before it.</summary>
    const string ArrowRoom = "</a>\u00A0\u00A0\u00A0";

    readonly List<Picture> _arrows = [];

    public Label Label { get; private set; } = null!;

    public static ArticleText Add(Ui ui, TextStyle style)
    {
        var text = ui.Add<ArticleText>();
        text.Label = text.Add<Label>();
        text.Label.Style = style with { Wraps = true, Links = TextLinks.Look };
        text.Label.Changed += text.PlaceArrows;
        return text;
    }

    public void Write(string words)
    {
        var ui = new Ui(Object);
        for (var at = words.IndexOf(OutsideMark, StringComparison.Ordinal); at >= 0; at = words.IndexOf(OutsideMark, at + 1, StringComparison.Ordinal))
        {
            var arrow = ui.Icon(Icons.Outside, ArrowSize);
            arrow.Source = Icons.Load(Icons.Outside, TextLinks.Look.Color, TextLinks.Look.Color);
            _arrows.Add(arrow);
        }
        Label.SetTextRtl(words.Replace(OutsideMark, ArrowRoom));
    }

    void PlaceArrows()
    {
        var layout = Label.Layout;
        var arrow = 0;
        foreach (var link in layout.Links)
        {
            var end = link.First + link.Count;
            if (arrow == _arrows.Count || end >= layout.Count || Label.Text[layout[end].Source] != '\u00A0')
                continue;
            var place = layout[end + 1];
            _arrows[arrow++].At(place.Center.X, place.Center.Y);
        }
    }
}
