using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Opens the links of a text. Behind each, an arrow says that it leads outside.</summary>
public sealed class TextLinks : Component, IPointerClick
{
    const float ArrowSize = 13;

    /// <summary>Room for the arrow, within the text.</summary>
    const string ArrowRoom = "\u00a0\u00a0\u00a0\u00a0";

    public static readonly LinkLook Look = new(Color.Hex("155456"), Color.Hex("8FBDB4"));

    public static string MakeRoom(string text) => text.Replace("</a>", "</a>" + ArrowRoom, StringComparison.Ordinal);

    /// <summary>Lets the links of a label be followed, once its text and size are settled.</summary>
    public static void Add(Label label)
    {
        label.Add<TextLinks>();
        foreach (var link in label.Layout.Links)
        {
            var end = label.Layout[link.First + link.Count - 1];
            new Ui(label.Object).Icon(Icons.Outside, ArrowSize).At(end.Right + 2 + ArrowSize / 2, end.Center.Y).Source = Icons.Load(Icons.Outside, Look.Color, Look.Color);
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Get<Label>()!.LinkAt(pointer.World) is { } link)
            Computer.OpenUrl(link.Id);
    }
}
