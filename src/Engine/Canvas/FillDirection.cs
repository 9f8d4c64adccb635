namespace Tervin.Engine;

/// <summary>The way in which a graphic appears while it fills.</summary>
public enum FillDirection
{
    Right,
    Up,
    Left,
    Down,
    Clockwise,
    Anticlockwise,
}
