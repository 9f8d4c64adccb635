namespace Velk.Board.Session;

/// <summary>Whether a mode's last word ends the level, or the mode has steps of its own first.</summary>
public sealed record WordsFoundRouting
{
    public bool BroadcastSharedAllWordsFound { get; init; } = true;

    public static WordsFoundRouting Shared() => new();

    public static WordsFoundRouting BonusStages() => new() { BroadcastSharedAllWordsFound = false };
}
