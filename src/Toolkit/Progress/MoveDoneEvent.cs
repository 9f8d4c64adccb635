using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Progress;

/// <summary>A move was made; the history ends with it.</summary>
public sealed class MoveDoneEvent(MoveData moveData, IReadOnlyList<MoveData> moveHistory) : Event
{
    public MoveData MoveData => moveData;

    public IReadOnlyList<MoveData> MoveHistory => moveHistory;
}
