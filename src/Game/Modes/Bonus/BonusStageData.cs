namespace Velk.Modes.Bonus;

/// <summary>One board of a bonus level: as many copies as the target says, grown from a seed.</summary>
public sealed record BonusStageData(int Target, int Seed, int Rows, int Cols);
