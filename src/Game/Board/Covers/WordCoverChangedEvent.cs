using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Covers;

/// <summary>A word of the list is to be drawn with its new cover.</summary>
public sealed class WordCoverChangedEvent(string word) : Event
{
    public string Word { get; } = word;
}
