namespace Tervin.Trellan.General;

/// <summary>What lies above all scenes, whatever their <see cref="DrawingOrders"/>, by <see cref="Engine.Canvas.Layer"/>.</summary>
public static class DrawingLayers
{
    /// <summary>The banner at the lower edge.</summary>
    public const short AdStrip = 10;

    /// <summary>The SDK's own pieces that have no canvas, such as the wheel that says "wait".</summary>
    public const short Overlay = 20;

    /// <summary>The guide with its questions and answers.</summary>
    public const short Guide = 30;

    /// <summary>Questions about privacy.</summary>
    public const short Privacy = 40;

    /// <summary>News of a later version, and of other games.</summary>
    public const short Announcement = 50;

    /// <summary>The makers' tool.</summary>
    public const short Admin = 60;

    /// <summary>Test ads and test purchases.</summary>
    public const short Cover = 100;

    /// <summary>The system's own questions.</summary>
    public const short Dialog = 110;
}
