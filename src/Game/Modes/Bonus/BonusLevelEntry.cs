using System.Collections.Generic;

namespace Velk.Modes.Bonus;

/// <summary>A bonus level: one word, and the boards on which it may be played.</summary>
public sealed record BonusLevelEntry(int Index, string Word, IReadOnlyList<BonusStageData> Stages);

/// <summary>One board of a bonus level: as many copies as the target says, grown from a seed.</summary>
public sealed record BonusStageData(int Target, int Seed, int Rows, int Cols);
