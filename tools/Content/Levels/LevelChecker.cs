using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.Json;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Words;
using Velk.Modes.Daily;

namespace Velk.Content.Levels;

/// <summary>Reads the built levels as the game does, fills every board, and says what a player would stumble over.</summary>
public sealed class LevelChecker(string folder)
{
    /// <summary>With 29 February in it.</summary>
    const int LeapYear = 2028;

    readonly List<string> _problems = [];

    public int Levels { get; private set; }

    public int Sayings { get; private set; }

    public int BonusBoards { get; private set; }

    /// <summary>Every problem with its file, its level and the reason.</summary>
    public IReadOnlyList<string> Check()
    {
        _problems.Clear();
        (Levels, Sayings, BonusBoards) = (0, 0, 0);
        var catalogue = Text("LangFiles/alllangs");
        var places = ReadPlaces();
        foreach (var path in Directory.GetDirectories(Path.Combine(folder, "LevelData")).Order(StringComparer.Ordinal))
        {
            var language = Path.GetFileName(path);
            // One dictionary a language, as long as every language names its own in the catalogue in the same order.
            var key = JsonDocument.Parse(catalogue).RootElement[0].GetProperty("id").GetString()!;
            var dictionary = GameWords.OpenDictionary(key, Bytes("Dictionaries/" + key), Bytes("RestrictedDictionaries/" + key));
            var letters = GameWords.OpenAlphabet(key, catalogue)!;
            var checker = new BoardChecker(new PlacedWordPoolFillerProvider(dictionary, null, null), dictionary);
            CheckLevels(language, places, checker);
            CheckSayings(language, letters, checker);
        }
        return _problems;
    }
}
