using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>One move of a level that is played in moves.</summary>
[JsonSerializable]
[JsonCustomConstruction(nameof(MoveIndex), nameof(ExtraData))]
public sealed class MoveData(int moveIndex, Dictionary<string, object?> extraData)
{
    [JsonAlias("i")]
    public readonly int MoveIndex = moveIndex;

    [JsonAlias("d")]
    public readonly Dictionary<string, object?> ExtraData = extraData;
}
