using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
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

/// <summary>A move was made; the history ends with it.</summary>
public sealed class MoveDoneEvent(MoveData moveData, IReadOnlyList<MoveData> moveHistory) : Event
{
    public MoveData MoveData => moveData;

    public IReadOnlyList<MoveData> MoveHistory => moveHistory;
}

/// <summary>A move was taken back; the history no longer has it.</summary>
public sealed class MoveUndoneEvent(MoveData moveData, IReadOnlyList<MoveData> moveHistory) : Event
{
    public MoveData MoveData => moveData;

    public IReadOnlyList<MoveData> MoveHistory => moveHistory;
}
