using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Lets the links of a text be seen and followed: each has a line below it and an arrow that leads outside.</summary>
public sealed class TextLinks : Component, IPointerClick
{
    const float ArrowSize = 13;

    /// <summary>Room for the arrow, within the text.</summary>
    const string ArrowRoom = "\u00a0\u00a0\u00a0\u00a0";

    static readonly Color Ink = Color.Hex("155456");
    static readonly Color Line = Color.Hex("8FBDB4");

    /// <summary>Gives the links in a text with tags the look of links.</summary>
    public static string Mark(string text) => text
        .Replace("<a href=", "<color=#155456><b><a href=", StringComparison.Ordinal)
        .Replace("</a>", "</a></b></color>" + ArrowRoom, StringComparison.Ordinal);

    /// <summary>Draws what belongs to the links of a label whose text and size are settled.</summary>
    public static void Add(Label label)
    {
        label.Add<TextLinks>();
        var ui = new Ui(label.Object);
        foreach (var link in label.Layout.Links)
        {
            var first = label.Layout[link.First];
            var last = first;
            for (var i = link.First + 1; i < link.First + link.Count; i++)
            {
                var next = label.Layout[i];
                if (next.Baseline != last.Baseline)
                {
                    Underline(first, last);
                    first = next;
                }
                last = next;
            }
            Underline(first, last);
            ui.Icon(Icons.Outside, ArrowSize).At(last.Right + 2 + ArrowSize / 2, last.Center.Y).Source = Icons.Load(Icons.Outside, Ink, Ink);
        }

        void Underline(in TextCharacter from, in TextCharacter to) =>
            ui.Form(Line, to.Right - from.Left, 1.5f).At((from.Left + to.Right) / 2, from.Baseline - 3.5f);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<Label>()!.LinkAt(pointer.World) is { } link)
            Computer.OpenUrl(link.Id);
    }
}
