using System.Numerics;

namespace Tervin.Trellan.Curves;

/// <summary>A path from one point to another that is drawn towards a third.</summary>
public readonly record struct Bend(Vector2 Start, Vector2 Pull, Vector2 End)
{
    public Vector2 At(float share)
    {
        var left = 1 - share;
        return left * left * Start + 2 * left * share * Pull + share * share * End;
    }
}
