using Tervin.Palvo.ServiceLocator;
using Velk.Board.Levels;

namespace Velk.Board.Session;

public interface IWordFoundEvent : IEvent
{
    string? Word { get; }

    int WordLength { get; }

    bool IsBestWord { get; }
}

public interface IWordFoundFlightLandedEvent : IEvent;

/// <summary>A word of the level was found, by the finger or by its last letter being shown.</summary>
/// <param name="placement">The word.</param>
/// <param name="runStart">Where its first letter is seen; a board may be drawn on its side.</param>
/// <param name="runDir">The step to the next letter, as it is seen.</param>
public sealed class WordFoundEvent(WordPlacement? placement, CellPos runStart, CellPos runDir) : Event, IWordFoundEvent
{
    public WordPlacement? Placement => placement;

    public CellPos RunStart => runStart;

    public CellPos RunDir => runDir;

    public string? Word => placement?.Word;

    public int WordLength => placement?.Length ?? 0;

    public bool IsBestWord => placement is { IsBestWord: true };
}

/// <summary>The letters of a found word have reached the list, which marks the word now.</summary>
public sealed class WordFoundFlightLandedEvent(WordPlacement? placement) : Event, IWordFoundFlightLandedEvent
{
    public WordPlacement? Placement => placement;
}
