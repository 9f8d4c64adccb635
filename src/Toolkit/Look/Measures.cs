using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The few sizes that everything shares. An inner radius is the outer one minus the inset.</summary>
public static class Measures
{
    public const float StampRadius = 6;
    public const float PlateRadius = 14;
    public const float FieldRadius = 15;
    public const float TileRadius = 18;
    public const float ButtonRadius = 20;
    public const float BoardRadius = 24;
    public const float PopupRadius = 30;

    /// <summary>How far the card of a board reaches beyond the letters.</summary>
    public const float BoardRim = 9;

    /// <summary>The room between the screen's edge and whatever lies along it.</summary>
    public const float Margin = 10;

    /// <summary>The shadow beneath a thing with a lower edge of this depth; large cards cast a softer one.</summary>
    public static Shadow ShadowOf(float depth, float blur = 3) => new(Palette.Shade, new Vector2(0, -depth), blur, 1);
}
