using System.Collections.Generic;

namespace Velk.Modes.Bonus;

/// <summary>A bonus level: one word, and the boards on which it may be played.</summary>
public sealed record BonusLevelEntry(int Index, string Word, IReadOnlyList<BonusStageData> Stages);
