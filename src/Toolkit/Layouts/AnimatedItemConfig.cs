using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>How one piece of a popup comes in; it leaves the same way.</summary>
public sealed record AnimatedItemConfig
{
    public required Transform Target { get; init; }

    /// <summary>Where the piece starts, seen from its place.</summary>
    public Direction Direction { get; init; } = Direction.InPlace;

    public float MoveFactor { get; init; } = 1;

    /// <summary>Above 0, replaces the distance of the whole view.</summary>
    public float BaseDistanceOverride { get; init; }

    /// <summary>The size from which the piece grows.</summary>
    public float StartScale { get; init; } = 1;

    public float Duration { get; init; } = 0.3f;

    public float Delay { get; init; }
}
