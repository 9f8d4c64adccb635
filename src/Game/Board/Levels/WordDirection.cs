namespace Velk.Board.Levels;

/// <summary>The way in which a word runs from its first letter to its last. The numbers are part of every board's seed.</summary>
public enum WordDirection
{
    N = 0,
    S = 1,
    E = 2,
    W = 3,
    NE = 4,
    NW = 5,
    SE = 6,
    SW = 7,
}
