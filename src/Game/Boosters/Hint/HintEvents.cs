using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

/// <summary>The player asks for a letter.</summary>
public sealed class HintCommand : Event;

/// <summary>A letter was paid for.</summary>
public sealed class HintRevealGrantedEvent : Event;

/// <summary>A word of the list belongs to a hint from now on.</summary>
public sealed class HintWordTintEvent(string word, Color color) : Event
{
    public string Word => word;

    public Color Color => color;
}
