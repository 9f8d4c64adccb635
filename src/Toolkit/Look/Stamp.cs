using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A postage stamp for something that the player gets.</summary>
public sealed class Stamp : Component
{
    public Picture Icon { get; internal set; } = null!;

    public Caption Amount { get; internal set; } = null!;

    /// <summary>The landscape behind the icon.</summary>
    public Vista Vista
    {
        set => (Sky.Color, Land.Color) = (value.Sky, value.Land);
    }

    internal Shape Sky { get; set; } = null!;

    internal Shape Land { get; set; } = null!;
}
