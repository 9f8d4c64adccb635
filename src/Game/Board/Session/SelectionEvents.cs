using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Session;

/// <summary>Letters are being selected, in whatever way a mode does that.</summary>
public interface ISelectionStartedEvent : IEvent
{
    /// <summary>The colour in which the letters are marked.</summary>
    Color Color { get; }
}

public interface ISelectionChangedEvent : IEvent
{
    /// <summary>The letters selected now.</summary>
    string Word { get; }
}

public interface ISelectionEndedEvent : IEvent;

/// <summary>The selected letters are no word that could be found.</summary>
public interface ISubmissionFailedEvent : IEvent;

/// <summary>A finger has begun to draw on the board.</summary>
public sealed class DragSelectionStartedEvent(Color color) : Event, ISelectionStartedEvent
{
    public Color Color => color;
}

public sealed class WordHighlightChangedEvent(string word) : Event, ISelectionChangedEvent
{
    public string Word => word;
}

/// <summary>Comes before the end of the drag.</summary>
public sealed class WordSubmissionFailedEvent : Event, ISubmissionFailedEvent;

/// <summary>A drag is over, however it went.</summary>
public sealed class DragSelectionEndedEvent : Event, ISelectionEndedEvent;
