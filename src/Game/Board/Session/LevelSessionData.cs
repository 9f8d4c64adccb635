using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Board.Session;

/// <summary>A level in progress, as it is stored. The names of the members are those in the file.</summary>
[JsonSerializable]
public sealed class LevelSessionData
{
    /// <summary>Ties the record to the words of its level.</summary>
    public string? LevelHash;

    public List<string> FoundWords = [];

    /// <summary>For each found word its place among the level's words; -1 when it is none of them.</summary>
    public List<int> FoundPlacementIndices = [];

    public List<string> BonusWords = [];

    public List<HintStateData> HintStates = [];

    /// <summary>Letters that hints showed in words found since.</summary>
    public List<KnownLetterData> KnownLetters = [];

    public List<MagnetStateData> MagnetStates = [];

    public List<FireworksStateData> FireworksStates = [];

    public int MagnetUsedCount;

    /// <summary>How often the level was entered.</summary>
    public int SessionCount;
}

/// <summary>A word that hints have begun to show.</summary>
[JsonSerializable]
public sealed class HintStateData
{
    public string Word = "";

    public int ColorIndex;

    public int RevealedCount;

    public int PlacementIndex = -1;

    /// <summary>Which letters these are, counted from 0; the first ones if there is no list. They begin later where others were known already.</summary>
    public List<int>? Letters;
}

/// <summary>A letter that was paid for; in a word that crosses it, it stays known.</summary>
[JsonSerializable]
public sealed class KnownLetterData
{
    public int X;

    public int Y;
}

/// <summary>A letter that the magnet has taken from the board.</summary>
[JsonSerializable]
public sealed class MagnetStateData
{
    public int X;

    public int Y;
}

/// <summary>A letter that a rocket has shown.</summary>
[JsonSerializable]
public sealed class FireworksStateData
{
    public int X;

    public int Y;
}
