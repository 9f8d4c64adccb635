using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>One piece of a layout and the way it leaves.</summary>
public sealed record LayoutItemConfig(Transform Rect, Direction Direction = Direction.InPlace)
{
    public float MoveFactor { get; init; } = 1;

    /// <summary>Above 0, replaces the distance of the whole layout.</summary>
    public float BaseDistanceOverride { get; init; }

    /// <summary>Whether the screen before has shown the piece already, so that it needs no entrance.</summary>
    public bool IsThereFirst { get; init; }

    /// <summary>Whether it stands behind popups, too, and leaves only with the layout.</summary>
    public bool StaysUnderPopups { get; init; }
}
