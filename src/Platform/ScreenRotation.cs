namespace Tervin.Platform;

/// <summary>The ways in which a device can be held.</summary>
public enum ScreenOrientation
{
    Portrait = 1,
    PortraitUpsideDown = 2,
    LandscapeLeft = 3,
    LandscapeRight = 4,
}

/// <summary>Which ways of holding the device turn the picture. A window on a desk is never turned, so there nothing comes of it.</summary>
public static class ScreenRotation
{
    public static bool Portrait { get; set; } = true;

    public static bool PortraitUpsideDown { get; set; }

    public static bool LandscapeLeft { get; set; }

    public static bool LandscapeRight { get; set; }
}
