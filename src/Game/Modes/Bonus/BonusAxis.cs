namespace Velk.Modes.Bonus;

/// <summary>The lines along which copies run; the two diagonals are kept in balance.</summary>
public enum BonusAxis : byte
{
    H = 0,
    V = 1,
    D1 = 2,
    D2 = 3,
}
