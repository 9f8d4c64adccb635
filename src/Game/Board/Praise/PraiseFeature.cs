/*
 * Names the same installer for levels and daily puzzles, and lets the WonderfulBadge toggle decide
 * whether praise is on.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Board.Praise;

/// <summary>The praise for a found word.</summary>
public static class PraiseFeature
{
    public static readonly Feature Record = new("Praise")
    {
        IsOn = static toggles => toggles.WonderfulBadge,
        Level = [typeof(WonderfulBadgeInstaller)],
        DailyPuzzle = [typeof(WonderfulBadgeInstaller)],
    };
}
