using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>A board: how many copies, from which seed, on which grid.</summary>
[JsonSerializable]
public sealed class BonusStageDto
{
    public string? t;
    public string? s;
    public string? g;
}
