using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters.WordBank;

/// <summary>Asks for the bank's popup.</summary>
/// <param name="source">Who asks: "button", or "auto" when it opens by itself.</param>
/// <param name="entryScreen">Where the player is.</param>
public sealed class WordBankOpenCommand(string source, string entryScreen) : Event
{
    public string Source => source;

    public string EntryScreen => entryScreen;
}

/// <summary>The bank is full.</summary>
public sealed class WordBankObjectiveCompletedEvent : Event;

/// <summary>Its gift was collected.</summary>
public sealed class WordBankClaimedEvent : Event;
