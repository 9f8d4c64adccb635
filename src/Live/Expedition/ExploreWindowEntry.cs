namespace Velk.Expedition;

/// <summary>How far the player has come in a country.</summary>
public enum ExploreCardState
{
    Completed = 0,
    Active = 1,
    Locked = 2,
}

public enum ExploreEntryKind
{
    Country = 0,
    PlayMore = 1,
}

/// <summary>One row of the map: a country by its place in the journey, or the card that closes the list.</summary>
public readonly record struct ExploreWindowEntry(ExploreEntryKind Kind, int SectionIndex, ExploreCardState State)
{
    public static readonly ExploreWindowEntry PlayMoreTerminal = new(ExploreEntryKind.PlayMore, -1, ExploreCardState.Completed);

    public static ExploreWindowEntry Country(int sectionIndex, ExploreCardState state) => new(ExploreEntryKind.Country, sectionIndex, state);
}
