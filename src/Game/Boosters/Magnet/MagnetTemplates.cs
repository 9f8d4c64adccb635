/*
 * Builds the views that the magnet's pools hand out: the button, the overlay with its shining
 * magnet, and the letter in flight. The templates fill the fields that the views later animate.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The magnet: its button, and what hovers over the board while it works.</summary>
static class MagnetTemplates
{
    const float MagnetSize = 132;

    public static readonly Template<MagnetView> Button = new("Magnet", static (view, ui) => view.DrawPaid(ui, Icons.Magnet));

    public static readonly Template<MagnetOverlayView> Overlay = new("MagnetOverlay", static (view, ui) =>
    {
        view.Transform.Fill();
        view.FlyingLettersParent = ui.Inside("Letters").Parent.Transform;
        // Comes after the letters' group so that the magnet covers letters reaching it.
        var magnet = ui.Inside("Magnet");
        view.Magnet = magnet.Parent.Add<Group>();
        magnet.Parent.Transform.SizeDelta = new Vector2(MagnetSize);
        // The board below may be turned, or just turning.
        magnet.Parent.Add<Upright>();
        var shine = magnet.Form(Palette.Card, MagnetSize, MagnetSize, MagnetSize / 2);
        // A group of its own, so that the shine can pulse while the whole magnet fades in or out.
        view.Shine = shine.Add<Group>();
        magnet.Icon(Icons.MagnetDown, MagnetSize);
    });

    public static readonly Template<FlyingLetterView> FlyingLetter = new("FlyingLetter", static (view, ui) =>
    {
        view.Letter = ui.Add<Label>();
        // Letters in flight must not catch touches meant for what lies beneath.
        view.Letter.IsHittable = false;
        view.Add<Upright>();
    });
}
