using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Progress;

/// <summary>A move was taken back; the history no longer has it.</summary>
public sealed class MoveUndoneEvent(MoveData moveData, IReadOnlyList<MoveData> moveHistory) : Event
{
    public MoveData MoveData => moveData;

    public IReadOnlyList<MoveData> MoveHistory => moveHistory;
}
