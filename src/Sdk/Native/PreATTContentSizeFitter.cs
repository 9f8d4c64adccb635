using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Native;

/// <summary>Spreads the pieces of a column over a screen that is taller than usual.</summary>
public sealed class PreATTContentSizeFitter : Component
{
    const int DEFAULT_SPACING = 15;
    const int UsualWidth = 1080;
    const int UsualHeight = 1920;

    /// <summary>How much of the additional height lies between the pieces.</summary>
    const float Share = 0.53f;

    protected override void OnEnabled()
    {
        Fit(ScreenOrientation.Portrait, new Vector2(Screen.Pixels.X, Screen.Pixels.Y));
        // A piece that is shown several times still listens only once.
        OrientationManager.RemovePersistentListener(Fit);
        OrientationManager.AddPersistentListener(Fit);
    }

    protected override void OnDestroyed() => OrientationManager.RemovePersistentListener(Fit);

    internal static float SpacingFor(int width, int height, int pieces)
    {
        var additional = height - UsualHeight * width / UsualWidth;
        if (additional < 0 || pieces == 0)
            return DEFAULT_SPACING;
        return additional * Share / pieces / Math.Min((float)height / UsualHeight, (float)width / UsualWidth) + DEFAULT_SPACING;
    }

    void Fit(ScreenOrientation orientation, Vector2 size) =>
        Get<VerticalGroup>()!.Spacing = SpacingFor((int)size.X, (int)size.Y, Object.Children.Count);
}
