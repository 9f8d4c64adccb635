using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Board.Words;

/// <summary>The words that count as found in the current language, and the ones that must never appear.</summary>
public sealed class DictionaryService
{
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

    /// <summary>Reads the word lists of a dictionary such as "EN", unless they are the ones in use.</summary>
    public void Load(string dictionaryKey)
    {
        if (dictionaryKey == _loadedKey && IsLoaded)
            return;
        var path = "Dictionaries/" + dictionaryKey;
        var file = Resources.Bytes(path);
        if (file == null)
            ConsoleLog.Warning("[DictionaryService] Resource not found: " + path);
        // Both lists are read before either is taken: a damaged file must not mix two languages.
        var words = new WordSet(file);
        var restricted = WordListFile.Read(Resources.Bytes("RestrictedDictionaries/" + dictionaryKey));

        _loadedKey = dictionaryKey;
        _words = words;
        _restricted = restricted;
        _restrictedLookup = restricted.GetAlternateLookup<ReadOnlySpan<char>>();
        var lengths = new HashSet<int>();
        _maxRestrictedLen = 0;
        foreach (var word in restricted)
        {
            lengths.Add(word.Length);
            _maxRestrictedLen = Math.Max(_maxRestrictedLen, word.Length);
        }
        _restrictedLengths = [.. lengths];
    }

    public bool Contains(string word) => _words?.Contains(word) ?? false;

    public bool IsRestricted(string word) => IsRestricted(word.AsSpan());

    public bool IsRestricted(ReadOnlySpan<char> word) => _restrictedLengths.Length > 0 && _restrictedLookup.Contains(word);
}
