using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>A file of bonus levels.</summary>
[JsonSerializable]
public sealed class BonusLevelFileDto
{
    public List<BonusLevelDto?>? BonusLevels = [];
}

/// <summary>A word with its boards.</summary>
[JsonSerializable]
public sealed class BonusLevelDto
{
    public string? l;
    public string? w;
    public List<BonusStageDto?>? Stages = [];
}

/// <summary>A board: how many copies, from which seed, on which grid.</summary>
[JsonSerializable]
public sealed class BonusStageDto
{
    public string? t;
    public string? s;
    public string? g;
}
