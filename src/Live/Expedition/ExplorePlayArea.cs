/*
 * Lays out a strip with two lines of text on the left and a play button on the right. Add builds
 * it once, and Initialize changes the texts whenever the country card that holds it is filled. The
 * click handler is left to that card, which sets it through PlayButton.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>Where the player is, and the way on.</summary>
public sealed class ExplorePlayArea : Component
{
    const float Height = 50;

    Label _name = null!;
    Label _progress = null!;

    public Button PlayButton { get; private set; } = null!;

    public void Initialize(string name, string progress)
    {
        _name.SetTextRtl(name);
        _progress.SetTextRtl(progress);
    }

    internal static ExplorePlayArea Add(Ui ui, float width, ExploreTone tone)
    {
        const float left = 18, textWidth = 160;

        var area = ui.Add<ExplorePlayArea>();
        area.Transform.SizeDelta = new(width, Height);
        ui = ui.In(area);
        area._name = Line(Lettering.ListTitle, 8.5f);
        area._progress = Line(Lettering.Link, -11);
        var hue = new Hue(tone.Face, tone.Edge, tone.Pressed, tone.Face, tone.Edge, Color.White);
        area.PlayButton = ui.Button("", hue, Icons.Play, 88, 37, textSize: 20, radius: 13).At(Corner.Right, -52, 2);
        return area;

        // Labels are placed by their middle: 18 + 160 / 2 = 98 puts their left edge at 18.
        Label Line(TextStyle style, float y) => ui.Text("", (style with { Align = TextAlign.Left }).DownTo(9), textWidth, 22)
            .At(Corner.Left, left + textWidth / 2, y);
    }
}
