/*
 * Holds one level record as read from JSON; BonusLevelParser.MapLevel checks and converts it.
 */
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>A word with its boards.</summary>
[JsonSerializable]
public sealed class BonusLevelDto
{
    public string? l;
    public string? w;
    public List<BonusStageDto?>? Stages = [];
}
