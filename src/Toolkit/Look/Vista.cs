using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The small landscape behind an icon: a sky and a hill.</summary>
public sealed record Vista(Color Sky, Color Land)
{
    public static readonly Vista Lake = new(Color.Hex("BFE0DC"), Color.Hex("7FC0BA"));
    public static readonly Vista Dune = new(Color.Hex("F9DDA6"), Color.Hex("EDBE6C"));
    public static readonly Vista Canyon = new(Color.Hex("F7CDB8"), Color.Hex("EBA285"));
    public static readonly Vista Meadow = new(Color.Hex("D8E3B4"), Color.Hex("AFCB86"));
    public static readonly Vista Dusk = new(Color.Hex("E2D2E6"), Color.Hex("BFA5C9"));

    /// <summary>For what cannot be reached yet.</summary>
    public static readonly Vista Fog = new(Color.Hex("E6DAC0"), Color.Hex("D0C09C"));
}
