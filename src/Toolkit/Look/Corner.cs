namespace Tervin.Trellan.Look;

/// <summary>A point of a rectangle that things are tied to.</summary>
public enum Corner
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Middle,
    Right,
    TopLeft,
    Top,
    TopRight,
}
