/*
 * Carries the found word to WordList; Round only counts the event.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

public sealed class WordFoundEvent(string word) : Event
{
    public string Word => word;
}
