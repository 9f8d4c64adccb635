using System;
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;

namespace Velk.Board.Words;

/// <summary>The words that count as found in the current language, and the ones that must never appear.</summary>
public sealed class DictionaryService
{
    const string Folder = "Dictionaries/";

    WordSet? _words;
    HashSet<string> _restricted = [];
    HashSet<string>.AlternateLookup<ReadOnlySpan<char>> _restrictedLookup;
    int[] _restrictedLengths = [];
    int _maxRestrictedLen;
    string? _loadedKey;

    public bool IsLoaded => _words != null;

    public IReadOnlyCollection<string> RestrictedWords => _restricted;

    public IReadOnlyList<int> RestrictedWordLengths => _restrictedLengths;

    public int MaxRestrictedWordLength => _maxRestrictedLen;

    /// <summary>Begins to read a dictionary beside the game, so that the level that needs it opens at once.</summary>
    public static void Prepare(string dictionaryKey)
    {
        if (Resources.Bytes(Folder + dictionaryKey) is { } file)
            WordSet.Read(file);
    }

    /// <summary>Reads the word lists of a dictionary such as "EN", unless they are the ones in use.</summary>
    public void Load(string dictionaryKey)
    {
        if (dictionaryKey == _loadedKey && IsLoaded)
            return;
        _loadedKey = dictionaryKey;
        _words = Read(Folder + dictionaryKey, static file => WordSet.Read(file ?? []).GetAwaiter().GetResult());
        _restricted = Read("RestrictedDictionaries/" + dictionaryKey, WordListFile.Read);
        _restrictedLookup = _restricted.GetAlternateLookup<ReadOnlySpan<char>>();
        var lengths = new HashSet<int>();
        _maxRestrictedLen = 0;
        foreach (var word in _restricted)
        {
            lengths.Add(word.Length);
            _maxRestrictedLen = Math.Max(_maxRestrictedLen, word.Length);
        }
        _restrictedLengths = [.. lengths];
    }

    public bool Contains(string word) => _words?.Contains(word) ?? false;

    public bool IsRestricted(string word) => IsRestricted(word.AsSpan());

    public bool IsRestricted(ReadOnlySpan<char> word) => _restrictedLengths.Length > 0 && _restrictedLookup.Contains(word);

    // The words that a level hides stand in its own file: without these lists it can still be played.
    static T Read<T>(string path, Func<byte[]?, T> read)
    {
        var file = Resources.Bytes(path);
        if (file is not { Length: > 0 })
            ConsoleLog.Warning("[DictionaryService] Resource not found: " + path);
        try
        {
            return read(file);
        }
        catch (Exception exception) when (exception is EndOfStreamException or InvalidDataException)
        {
            ConsoleLog.Error($"The content file {path}.bytes is damaged, so the game goes on without its words: {exception.Message}");
            return read(null);
        }
    }
}
