/*
 * Builds a paper strip with a name and a badge side by side and keeps the pair centred. Add
 * subscribes Arrange to the changes of both texts, so a new text in either one measures and places
 * everything again.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

/// <summary>A paper strip with a name, and beside it how far one is.</summary>
public sealed class PlaceLabel : Component
{
    const float Height = 34;
    const float Gap = 8;
    const float Padding = 13;
    const float Narrowest = 150;

    public Label Name { get; private set; } = null!;

    /// <summary>Hidden while it is empty.</summary>
    public Caption Badge { get; private set; } = null!;

    public static PlaceLabel Add(Ui ui, string? badgeIcon = null)
    {
        var strip = ui.Paper(Narrowest, Height);
        strip.Transform.Turns = true;
        var label = strip.Add<PlaceLabel>();
        var face = new Ui(strip.Face.Object);
        label.Name = face.Text("", Lettering.Label);
        label.Badge = face.ProgressBadge(textSize: 11.5f);
        label.Badge.Icon = badgeIcon;
        label.Name.Changed += label.Arrange;
        label.Badge.Label.Changed += label.Arrange;
        return label;
    }

    void Arrange()
    {
        Badge.Object.Active = Badge.Text != "";
        var badge = Badge.Object.Active ? Gap + Badge.Transform.Size.X : 0;
        // With a name 100 wide and a badge 40 wide, all is 148: the name goes to -24, the badge to
        // 54, and the strip becomes 174 wide. A hidden badge counts 0, which leaves the name at 0.
        var all = Name.PreferredSize.X + badge;
        Name.At((Name.PreferredSize.X - all) / 2, 0);
        Badge.At((all - badge + Gap) / 2, 0);
        Transform.SizeDelta = Transform.SizeDelta with { X = MathF.Max(Narrowest, all + 2 * Padding) };
    }
}
