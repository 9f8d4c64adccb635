/*
 * Builds a rounded window from a sky, a hill in front of it and an icon on top. Add makes all
 * three once; setting Vista later only recolours sky and hill.
 */
using System;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A small window with a landscape, in front of which a thing stands.</summary>
public sealed class Landscape : Component
{
    const float Radius = 13;

    Shape _sky = null!;
    Shape _land = null!;

    public Picture Icon { get; private set; } = null!;

    public Vista Vista
    {
        set => (_sky.Color, _land.Color) = (value.Sky, value.Land);
    }

    internal static Landscape Add(Ui ui, float width, float height, Vista vista, float iconSize)
    {
        var window = ui.Add<Landscape>();
        window.Transform.SizeDelta = new(width, height);
        ui = new Ui(window.Object);
        window._sky = ui.Form(vista.Sky, width, height, Radius);
        window._land = ui.Form(vista.Land, Hill(width, height));
        window.Icon = ui.Add<Picture>("Icon");
        window.Icon.Transform.SizeDelta = new(iconSize);
        return window;
    }

    /// <summary>A gentle rise over the lower third, with the window's own corners.</summary>
    static Outline Hill(float width, float height)
    {
        // The hill ends at 0.63 of the height on the right, and the corner may begin no higher
        // than two thirds. At a height of 30 the radius is 10, not 13: the hill ends at 18.9 and
        // the corner begins at 20.
        var radius = MathF.Min(Radius, height / 3);
        // The invariant culture writes decimal points; a comma would split a number in the path.
        return new Outline(string.Create(CultureInfo.InvariantCulture, $"""
            M0 {height * 0.66f}q{width * 0.24f} {height * -0.13f} {width / 2} 0t{width / 2} {height * -0.03f}
            V{height - radius}q0 {radius} {-radius} {radius}H{radius}q{-radius} 0 {-radius} {-radius}Z
            """), width, height);
    }
}
