using System.Numerics;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>Makes every window a phone of five inches: by its true size the first one would already count as a tablet.</summary>
sealed class DisplayMetrics
{
    public const int DENSITY_DEVICE_STABLE = 160;

    const float Inches = 5;

    public readonly int DensityDpi = DENSITY_DEVICE_STABLE;
    public float Xdpi;
    public float Ydpi;

    public void Measure() => Xdpi = Ydpi = new Vector2(Screen.Pixels.X, Screen.Pixels.Y).Length() / Inches;
}
