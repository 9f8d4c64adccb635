using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Small tags that hang on other pieces and are as wide as their text.</summary>
public static class Badges
{
    const float Height = 19;
    const float Rim = 2;

    /// <summary>How much of something there is.</summary>
    public static Caption Badge(this Ui ui, string text = "") => ui.Badge(text, Palette.Ink, Color.White);

    /// <summary>What something costs.</summary>
    public static Caption PriceTag(this Ui ui, string icon = Icons.Coin, string text = "")
    {
        var tag = ui.Badge(text);
        tag.IconReach = 4;
        tag.Icon = icon;
        return tag;
    }

    /// <summary>Something new waits here.</summary>
    public static Caption NewsBadge(this Ui ui, string text = "!") => ui.Badge(text, Palette.News, Color.White);

    /// <summary>A video has to be watched for it.</summary>
    public static Shape VideoMark(this Ui ui)
    {
        var rim = ui.Form(Palette.Paper, 21, 21, 10.5f);
        var face = ui.In(rim).Form(Hue.Lagoon.Face, 17.4f, 17.4f, 8.7f);
        ui.In(face).Icon(Icons.Play, 10).At(0.6f, 0).Source = Icons.Load(Icons.Play, Color.White, Hue.Lagoon.Edge);
        return rim;
    }

    /// <summary>How far something has come.</summary>
    public static Caption ProgressBadge(this Ui ui, string text = "", float textSize = 13) => ui.Badge(text, Palette.Saffron, Palette.Ink, textSize);

    /// <summary>A paper tag for the time that is left, or a count.</summary>
    public static Caption Note(this Ui ui, string text = "")
    {
        var face = ui.Form(Palette.Paper, 0, 17, 8.5f);
        return Caption.Add(face, face.Object, text, Lettering.Note, null, padding: 7, narrowestFit: 17);
    }

    /// <summary>Counts something beside where it is found. It grows to the right.</summary>
    public static Caption Tally(this Ui ui, string icon)
    {
        var paper = Block.Add(ui, "Tally", new Vector2(0, 26), 13, Palette.Paper, Palette.PaperEdge, 3);
        paper.Transform.Pivot = new Vector2(0, 0.5f);
        var caption = Caption.Add(paper, paper.Face.Object, "", Lettering.Counter, icon, padding: 14, narrowestFit: 0);
        // The icon looks out at the side that is away from the words, wherever one begins to read.
        paper.Face.Transform.Turns = false;
        caption.IconReach = 19;
        caption.IconSize = 30 / Lettering.Counter.Size;
        return caption;
    }

    /// <summary>How much time is left, on a pill of paper with a clock.</summary>
    public static Caption ClockPill(this Ui ui)
    {
        var pill = Block.Add(ui, "ClockPill", new Vector2(0, 26), 13, Palette.Paper, Palette.PaperEdge, 2.5f);
        pill.Edge.Shadow = null;
        return pill.TimeLeft(pill.Face.Object, padding: 7.8f, iconReach: 4);
    }

    /// <summary>The same as a strip that hangs out behind a name plate: its middle belongs 26 below the plate's.</summary>
    public static Caption ClockStrip(this Ui ui)
    {
        var strip = Block.Add(ui, "ClockStrip", new Vector2(0, 44), Measures.PlateRadius, Palette.Paper, Palette.PaperEdge, 4);
        return strip.TimeLeft(new Ui(strip.Face.Object).Inside("Line").Parent.Transform.Pin(new Vector2(0.5f), new Vector2(0, -10), Vector2.Zero).Object, padding: 12, iconReach: 3);
    }

    static Caption TimeLeft(this Block piece, SceneObject face, float padding, float iconReach)
    {
        var caption = Caption.Add(piece, face, "", Lettering.Label with { Size = 13 }, Icons.Clock, padding, narrowestFit: 0);
        caption.IconReach = iconReach;
        caption.IconSize = 20 / 13f;
        return caption;
    }

    /// <summary>A short fact printed in white on a strip of colour.</summary>
    public static Caption Pill(this Ui ui, Color color, string text = "", float height = 21, float textSize = 12.5f)
    {
        var face = ui.Form(color, 0, height, height / 2);
        return Caption.Add(face, face.Object, text, Lettering.Label with { Size = textSize, Color = Color.White }, null, padding: 10, narrowestFit: height);
    }

    static Caption Badge(this Ui ui, string text, Color face, Color ink, float textSize = 11.5f)
    {
        var rim = ui.Form(Palette.Paper, 0, Height + 2 * Rim, Height / 2 + Rim);
        rim.Object.Name = "Badge";
        var middle = new Ui(rim.Object).Form(face, 0, 0, Height / 2);
        middle.Transform.Fill(Rim);
        var style = Lettering.Badge with { Size = textSize, Color = ink };
        return Caption.Add(rim, middle.Object, text, style, null, padding: 5.5f + Rim, narrowestFit: Height + 2 * Rim);
    }
}
