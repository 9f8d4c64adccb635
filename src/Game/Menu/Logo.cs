/*
 * Builds the game's name from a layered drawing, with one child picture per layer, and lets these
 * children drop in. Add creates them in the order of the drawing's layer names and DropIn walks
 * them in the same order, so that order decides which letter falls first.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Menu;

/// <summary>The game's name, letter by letter.</summary>
public sealed class Logo : Component
{
    /// <summary>How far above their place the letters begin to fall.</summary>
    const float Height = 90;

    const float Fall = 0.45f;

    static readonly Ease Landing = Eases.OutBackBy(1.2f);

    /// <summary>The letters drop in, one after the other.</summary>
    public void DropIn()
    {
        var letters = Object.Children;
        for (var i = 0; i < letters.Count; i++)
        {
            var delay = i * Moves.LogoStep;
            letters[i].Transform.MoveTo(Vector2.Zero, Fall).From(new Vector2(0, Height)).With(Landing).After(delay);
            // A letter is fully visible after a third of its fall, 0.15 s, and starts with the
            // same delay as its movement.
            letters[i].Get<Picture>()!.FadeTo(1, Fall / 3).From(0).After(delay);
        }
    }

    internal static Logo Add(Ui ui, float width)
    {
        var logo = ui.Add<Logo>();
        // Without the drawing the logo stays empty, and DropIn finds no children to move.
        if (Resources.Load<VectorPicture>("pictures/title/logo") is not { } drawing)
            return logo;
        logo.Transform.SizeDelta = drawing.Size * (width / drawing.Size.X);
        foreach (var name in drawing.LayerNames)
        {
            var letter = new Ui(logo.Object).Add<Picture>(name);
            letter.Transform.Fill();
            letter.Source = drawing.Layer(name);
            letter.IsHittable = false;
        }
        return logo;
    }
}

/// <summary>The game's own signs.</summary>
public static class Signs
{
    public static Logo Logo(this Ui ui, float width = 279) => Velk.Menu.Logo.Add(ui, width);
}
