using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Quassel;

namespace Tervin.Palvo.View;

/// <summary>The canvas settings of a context's views.</summary>
public sealed record ViewerProperties
{
    /// <summary>The part of the screen that nothing of the device covers, in pixels.</summary>
    public static Rect SafeArea => NativeData.SafeArea;

    public static Vector2Int ScreenSize => NativeData.ScreenSize;

    /// <summary>Whether a canvas inside another one keeps to its own order.</summary>
    public bool overrideSorting { get; init; }

    /// <summary>Canvases of a higher layer lie above all those of lower ones.</summary>
    public int sortingLayerId { get; init; }

    public short sortingOrder { get; init; }

    /// <summary>Whether the views can be touched.</summary>
    public bool hasRaycaster { get; init; } = true;

    public RenderSpace renderSpace { get; init; } = RenderSpace.Camera;

    /// <summary>A reference screen of one's own; zero leaves it to <see cref="referenceScreen"/>.</summary>
    public Vector2Int manualReferenceScreen { get; init; }

    public ReferenceScreen referenceScreen { get; init; }

    /// <summary>Lowers the reference to even numbers, so that its middle falls on a whole unit.</summary>
    public bool makeReferenceEven { get; init; }

    /// <summary>The screen size that the views are drawn for.</summary>
    public Vector2 Reference
    {
        get
        {
            var size = manualReferenceScreen;
            if (size == default)
                size = new Vector2Int(375, referenceScreen == ReferenceScreen.Standard916 ? 667 : 813);
            return makeReferenceEven ? new Vector2(size.X - size.X % 2, size.Y - size.Y % 2) : new Vector2(size.X, size.Y);
        }
    }
}
