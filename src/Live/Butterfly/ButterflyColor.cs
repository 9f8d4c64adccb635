namespace Velk.Butterfly;

/// <summary>The four butterflies, the rarer the later. Stored as a number.</summary>
public enum ButterflyColor
{
    None = -1,
    Orange = 0,
    Golden = 1,
    Purple = 2,
    Blue = 3,
}
