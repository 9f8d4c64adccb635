using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// Takes pictures of the game in any size, also larger than the screen. Meanwhile the window keeps the picture it has, and the game
/// lays itself out for the size that was chosen.
/// </summary>
public static class Studio
{
    static Vector2Int? _size;
    static Vector2Int _window;

    /// <summary>The size that the window itself has room for, in pixels.</summary>
    public static Vector2Int Window => IsOpen ? _window : Screen.Pixels;

    internal static bool IsOpen => _size != null;

    /// <summary>Chooses the size; that of the window gives the game back to it.</summary>
    public static void Resize(int width, int height)
    {
        _window = Window;
        var size = new Vector2Int(width, height);
        _size = size == _window ? null : size;
        Screen.Resize(width, height);
    }

    /// <summary>The picture of this moment as a PNG file.</summary>
    /// <param name="belowLayer">Canvases from this layer on do not belong to the picture.</param>
    /// <param name="isTransparent">Whether nothing lies behind the canvases.</param>
    public static byte[] Take(int belowLayer, bool isTransparent)
    {
        using var bitmap = new SKBitmap(Screen.Pixels.X, Screen.Pixels.Y);
        using (var canvas = new SKCanvas(bitmap))
            Renderer.Draw(canvas, belowLayer, isTransparent);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>Remembers a new size of the window for later; false when the window may have it now.</summary>
    internal static bool Keep(Vector2Int window)
    {
        if (IsOpen)
            _window = window;
        return IsOpen;
    }

    internal static void Reset() => _size = null;
}
