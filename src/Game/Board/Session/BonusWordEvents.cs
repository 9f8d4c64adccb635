using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Levels;

namespace Velk.Board.Session;

/// <summary>A word that the level does not ask for was found for the first time.</summary>
/// <param name="word">The word in capitals.</param>
/// <param name="cells">Its cells as they are seen, from its first letter.</param>
public sealed class BonusWordFoundEvent(string word, IReadOnlyList<CellPos> cells) : Event
{
    public string Word => word;

    public IReadOnlyList<CellPos> Cells => cells;
}

/// <summary>A bonus word was selected once more.</summary>
public sealed class BonusWordRepeatedEvent(string word) : Event
{
    public string Word => word;
}

/// <summary>The letters of a bonus word have reached the word bank.</summary>
public sealed class BonusWordFlightLandedEvent(string word) : Event
{
    public string Word => word;
}

public enum UnlockReason
{
    FirstBonusWord = 0,
    LevelThreshold = 1,
}

/// <summary>From now on bonus words are collected.</summary>
public sealed class WordBankUnlockedEvent(UnlockReason reason) : Event
{
    public UnlockReason Reason => reason;
}
