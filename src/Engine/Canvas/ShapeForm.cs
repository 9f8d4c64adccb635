namespace Tervin.Engine;

public enum ShapeForm
{
    /// <summary>A rectangle with round corners, or sharp ones at a radius of 0.</summary>
    Rectangle,

    /// <summary>A rectangle whose shorter sides are half circles.</summary>
    Capsule,

    /// <summary>The largest circle that fits.</summary>
    Circle,
}
