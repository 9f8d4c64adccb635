namespace Tervin.Engine;

/// <summary>How a compiled picture is written: the content build writes it, the engine reads it.</summary>
public static class PictureFormat
{
    /// <summary>Raised with every change, so that old files are built anew.</summary>
    public const byte Version = 2;

    public enum Mark : byte { End, Path, Fade, Clip }

    public enum Verb : byte { End, Move, Line, Quad, Conic, Cubic, Close, Rect, RoundRect, Oval }

    public enum Ink : byte { Plain, Linear, Radial }
}
