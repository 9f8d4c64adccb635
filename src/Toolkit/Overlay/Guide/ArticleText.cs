/*
 * Write adds one arrow for each outside link and puts blank room where its mark stood. Whenever
 * the label changes, the arrows are placed anew.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Overlay;

/// <summary>The words of an article: their links are underlined, and an arrow follows one that leads out of the game.</summary>
sealed class ArticleText : Component
{
    /// <summary>
    /// The closing tag belongs to the search, so a mark counts just at the very end of a link.
    /// </summary>
    const string OutsideMark = FaqHelpCenterArticleText.OutsideMark + "</a>";

    readonly List<Picture> _arrows = [];

    public Label Label { get; private set; } = null!;

    public static ArticleText Add(Ui ui, TextStyle style)
    {
        var text = ui.Add<ArticleText>();
        text.Label = text.Add<Label>();
        text.Label.Style = style with { Wraps = true, Links = TextLinks.Look };
        text.Label.Changed += () => TextLinks.Place(text._arrows, text.Label);
        return text;
    }

    public void Write(string words)
    {
        // Arrows are made before the text is set, so they are there when the label reports its
        // change. Two marks give two arrows.
        for (var at = words.IndexOf(OutsideMark, StringComparison.Ordinal); at >= 0; at = words.IndexOf(OutsideMark, at + 1, StringComparison.Ordinal))
            _arrows.Add(TextLinks.AddArrow(Label));
        Label.SetTextRtl(words.Replace(OutsideMark, "</a>" + TextLinks.ArrowRoom));
    }
}
