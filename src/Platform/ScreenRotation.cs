namespace Tervin.Platform;

/// <summary>Which ways of holding the device turn the picture. A window on a desk is never turned, so there nothing comes of it.</summary>
public static class ScreenRotation
{
    public static bool Portrait { get; set; } = true;

    public static bool PortraitUpsideDown { get; set; }

    public static bool LandscapeLeft { get; set; }

    public static bool LandscapeRight { get; set; }
}
