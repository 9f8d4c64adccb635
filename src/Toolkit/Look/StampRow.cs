using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>What the player gets, as stamps side by side in a well.</summary>
public sealed class StampRow : Component
{
    const float Height = 126;
    const float Step = 95;
    const float Tilt = 3;

    /// <summary>The stamps land one after the other, once the popup around them has come.</summary>
    public void Land()
    {
        var stamps = Object.Children;
        for (var i = 0; i < stamps.Count; i++)
            stamps[i].Transform.StampDown(i + 2);
    }

    internal static StampRow Add(Ui ui, float width, ReadOnlySpan<(string Icon, string Amount, Vista Vista)> rewards)
    {
        var row = ui.Well(width, Height).Add<StampRow>();
        ui = new Ui(row.Object);
        for (var i = 0; i < rewards.Length; i++)
        {
            var place = i - (rewards.Length - 1) / 2f;
            var side = rewards.Length < 3 ? 0 : i == 0 ? -1 : i == rewards.Length - 1 ? 1 : 0;
            var (icon, amount, vista) = rewards[i];
            ui.Stamp(icon, amount, vista, side * Tilt).At(place * Step, side == 0 ? 1 : -0.5f);
        }
        return row;
    }
}
