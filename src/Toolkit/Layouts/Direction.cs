namespace Tervin.Trellan.Layouts;

/// <summary>Where something goes when it leaves, and comes from.</summary>
public enum Direction
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
    InPlace = 4,
}
