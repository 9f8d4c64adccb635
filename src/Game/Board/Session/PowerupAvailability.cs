/*
 * Tells whether the magnet may be used: it is allowed by default and barred in BonusMode.
 */
namespace Velk.Board.Session;

/// <summary>The boosters that a mode allows.</summary>
public sealed record PowerupAvailability
{
    public bool MagnetEnabled { get; init; } = true;

    public static PowerupAvailability AllEnabled() => new();

    public static PowerupAvailability BonusMode() => new() { MagnetEnabled = false };
}
