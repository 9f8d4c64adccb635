/*
 * Puts four clipped windows of the reference screen's size in a row, one for each season, all with
 * the same place and each with that season's corner picture over it.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>How the menu's place is decorated in winter, spring, summer and autumn.</summary>
sealed class Seasons : Specimen
{
    const float Gap = 10;

    /// <summary>
    /// Each name is also the name of a picture under pictures/seasons, so the two must change
    /// together.
    /// </summary>
    static readonly string[] Names = ["winter", "spring", "summer", "autumn"];

    public override Vector2 Size => new(Names.Length * (Screen.Reference.X + Gap) - Gap, Screen.Reference.Y);

    public override void Build(Ui ui)
    {
        for (var i = 0; i < Names.Length; i++)
        {
            var window = ui.Add<Clip>(Names[i]).At(Corner.Left, Screen.Reference.X / 2 + i * (Screen.Reference.X + Gap), 0);
            window.Transform.SizeDelta = Screen.Reference;
            ui.In(window).Place(Journey.Here);
            ui.In(window).Corners(Resources.Load<VectorPicture>($"pictures/seasons/{Names[i]}")!);
        }
    }
}
