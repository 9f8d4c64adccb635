using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Opens the links of a text. Behind each, an arrow says that it leads outside.</summary>
public sealed class TextLinks : Component, IPointerClick
{
    const float ArrowSize = 13;

    /// <summary>Keeps a place for the arrow, on the line of the word before it.</summary>
    internal const string ArrowRoom = "\u00A0\u00A0\u00A0\u00A0";

    readonly List<Picture> _arrows = [];

    public static readonly LinkLook Look = new(Color.Hex("155456"), Color.Hex("8FBDB4"));

    public static string MakeRoom(string text) => text.Replace("</a>", "</a>" + ArrowRoom, StringComparison.Ordinal);

    /// <summary>Lets the links of a label be followed.</summary>
    public static void Add(Label label)
    {
        var links = label.Add<TextLinks>();
        foreach (var _ in label.Layout.Links)
            links._arrows.Add(AddArrow(label));
        Place(links._arrows, label);
        label.Changed += () => Place(links._arrows, label);
    }

    internal static Picture AddArrow(Label label)
    {
        // Letters tell their place as it is drawn, whichever way one reads.
        label.Transform.Turns = false;
        var arrow = new Ui(label.Object).Icon(Icons.Outside, ArrowSize);
        arrow.Source = Icons.Load(Icons.Outside, Look.Color, Look.Color);
        return arrow;
    }

    /// <summary>Puts each arrow into the room behind its link.</summary>
    internal static void Place(List<Picture> arrows, Label label)
    {
        var layout = label.Layout;
        var arrow = 0;
        foreach (var link in layout.Links)
        {
            var end = link.First + link.Count;
            if (arrow == arrows.Count || end >= layout.Count || label.Text[layout[end].Source] != ArrowRoom[0])
                continue;
            // A little away from the link's last letter.
            var place = layout[end + ArrowRoom.Length / 2];
            arrows[arrow++].At(place.Center.X, place.Center.Y);
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<Label>()!.LinkAt(pointer.World) is { } link)
            Computer.OpenUrl(link.Id);
    }
}
