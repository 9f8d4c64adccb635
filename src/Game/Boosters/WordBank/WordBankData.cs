using Tervin.Quassel.Tools;

namespace Velk.Boosters.WordBank;

/// <summary>The bank of one language, as it is stored. The names of the members are those in the file.</summary>
[JsonSerializable]
public sealed class WordBankData
{
    /// <summary>Bonus words since the last gift; more than fill the bank while it waits.</summary>
    public int Progress;

    public bool IsReadyToCollect;

    public bool IsUnlocked;

    /// <summary>The player has seen that it is full.</summary>
    public bool AutoOpened;
}
