/*
 * One row of the player's statistics: an icon at the left, the amount beside it and its label
 * underneath. Add builds it with empty texts, and Set fills in all three parts later.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>One thing the player has done so far, and how often.</summary>
public sealed class ProfileStatView : Component
{
    const float Width = 140;
    const float TextStart = 41;
    /// <summary>
    /// What is left beside the icon: 140 - 41 = 99.
    /// </summary>
    const float TextWidth = Width - TextStart;

    Picture _icon = null!;
    Label _label = null!;
    Label _amount = null!;

    public void Set(string icon, string label, string amount)
    {
        _icon.Source = Icons.Load(icon);
        _label.SetTextRtl(label);
        _amount.SetTextRtl(amount);
    }

    internal static ProfileStatView Add(Ui ui)
    {
        var stat = ui.Add<ProfileStatView>();
        stat.Transform.SizeDelta = new(Width, 40);
        ui = ui.In(stat);
        // The calendar only holds the place until Set loads the real icon.
        stat._icon = ui.Icon(Icons.Calendar, 33).At(Corner.Left, 16);
        stat._amount = Line(Lettering.Counter with { Size = 16.5f }, 7.5f);
        stat._label = Line(Lettering.Note with { Size = 11.5f, Color = Palette.SoftInk }, -9);
        return stat;

        // Uses the ui reassigned above, so the lines land inside the stat. Their x is 41 + 99 / 2
        // = 90.5, the middle of the text space.
        Label Line(TextStyle style, float y) => ui.Text("", (style with { Align = TextAlign.Left }).DownTo(8), TextWidth, 20)
            .At(Corner.Left, TextStart + TextWidth / 2, y);
    }
}
