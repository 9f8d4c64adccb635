namespace Tervin.Trellan.General;

/// <summary>What lies above what, over all canvases of the screen.</summary>
public static class DrawingOrders
{
    /// <summary>The place behind everything.</summary>
    public const short Place = -200;

    /// <summary>What a scene lays over its place.</summary>
    public const short Background = -100;

    /// <summary>A scene's own controls and popups.</summary>
    public const short Scene = 0;

    /// <summary>A strip with news, which belongs to no scene.</summary>
    public const short Strip = 50;

    /// <summary>The shop opens over any popup, but lets the coins shine through.</summary>
    public const short Shop = 100;

    /// <summary>Items of a layout that stay bright above a popup.</summary>
    public const short RaisedItem = 110;

    /// <summary>Gifts that belong to no scene.</summary>
    public const short Rewards = 200;

    /// <summary>Notices, over whatever they are about.</summary>
    public const short Info = 300;

    /// <summary>What a tutorial speaks of lies one above it.</summary>
    public const short Tutorial = 1000;

    /// <summary>A gift box takes this order and the four above it.</summary>
    public const short GiftBox = 1001;

    /// <summary>Counters into which rewards fly.</summary>
    public const short RaisedCounter = 1010;

    public const short FlyingReward = 2000;

    /// <summary>The sheet between two scenes.</summary>
    public const short Transition = short.MaxValue;
}
