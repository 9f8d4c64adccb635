using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Words;
using static Tervin.Palvo.ServiceLocator.InjectionExtensions;

namespace Velk.Content.Levels;

/// <summary>A language that has word lists: the files they are written in, and the game's own services reading them.</summary>
sealed class Language
{
    const int ShortestWord = 3;
    const int LongestWord = 10;

    /// <summary>Shorter ones stand in many words by chance, as "arm" in "harmony".</summary>
    const int ShortestPart = 4;

    /// <summary>What the letters between the words must not spell in any language.</summary>
    const string Everywhere = "everywhere.txt";

    const char FirstHebrew = '\u0590';
    const char LastArabic = '\u08FF';

    readonly SourceFile _alphabet;
    readonly SourceFile _accepted;
    readonly SourceFile _restricted;
    readonly SourceFile? _filler;
    readonly SourceFile? _everywhere;
    readonly Lazy<HashSet<string>> _spellings;
    readonly Lazy<(string Word, string Letters)[]> _offences;
    readonly Lazy<DictionaryService> _dictionary;
    readonly Lazy<AlphabetEntry> _letters;
    readonly Lazy<BoardChecker> _checker;
    readonly Lazy<Regex?> _changing;
    readonly ConcurrentDictionary<string, string> _stems = [];

    Language(string key, IReadOnlyList<SourceFile> files)
    {
        Key = key;
        Files = files;
        _alphabet = File("alphabet.json");
        _accepted = File("accepted.txt");
        _restricted = File("restricted.txt");
        _filler = Find("filler.txt");
        _everywhere = Find(Everywhere);
        _spellings = new(() => [.. OnBoard(_accepted)]);
        _offences = new(() => [.. Words(_restricted).Select(word => (word, OnBoard(word)))]);
        _dictionary = new(() => GameWords.OpenDictionary(DictionaryKey, AcceptedWords(), RestrictedWords()));
        _letters = new(() => GameWords.OpenAlphabet(DictionaryKey, Encoding.UTF8.GetString(Catalogue([this])))
            ?? throw new ContentException(_alphabet.Fault(1, 1, "the alphabet cannot be read.")));
        _checker = new(() => new(new PlacedWordPoolFillerProvider().WithServices(Dictionary), Dictionary));

        _changing = new(() => JsonEntries.Read(_alphabet).FirstOrDefault(entry => entry.Key == "Changing") is { } changing ? Pattern(changing) : null);

        SourceFile? Find(string name) => files.FirstOrDefault(file => file.Path.EndsWith('/' + name));

        SourceFile File(string name) => Find(name) ?? throw new ContentException(files[0].Fault(1, 1, $"the words of a language need a file {name} as well."));
    }

    /// <summary>The name of its folders, such as "english".</summary>
    public string Key { get; }

    /// <summary>What any board of this language depends on.</summary>
    public IReadOnlyList<SourceFile> Files { get; }

    /// <summary>The short name of its dictionary, such as "EN".</summary>
    public string DictionaryKey => JsonEntries.Read(_alphabet).FirstOrDefault(entry => entry.Key == "id")?.Value
        ?? throw new ContentException(_alphabet.Fault(1, 1, "\"id\" is missing: the short name of the dictionary, such as \"EN\"."));

    public AlphabetEntry Alphabet => _letters.Value;

    public DictionaryService Dictionary => _dictionary.Value;

    public BoardChecker Checker => _checker.Value;

    /// <summary>Whether lines begin at the right, as in Hebrew and Arabic.</summary>
    public bool ReadsFromTheRight => IsReadFromTheRight(Alphabet.Alphabet);

    public static bool IsReadFromTheRight(string letters) => letters.Any(letter => letter is >= FirstHebrew and <= LastArabic);

    /// <summary>The languages on offer; another one may be half done.</summary>
    public static IReadOnlyList<Language> All(ContentSource source)
    {
        if (source.Files("texts", "languages.json") is not [var offers])
            return [];
        var files = source.Files("words", "*").ToLookup(file => file.Path.Split('/')[1]);
        List<Language> languages = [.. JsonEntries.Read(offers).Select(offer => files.Contains(offer.Key)
            ? new Language(offer.Key, [.. files[offer.Key], .. files[Everywhere]])
            : throw new ContentException(offer.Fault($"\"{offer.Key}\" has no words yet: there is no folder words/{offer.Key}.")))];
        foreach (var (first, second) in languages.GroupBy(static language => language.DictionaryKey).SelectMany(static same => same.Zip(same.Skip(1))))
        {
            throw new ContentException(second._alphabet.Fault(
                1, 1, $"\"id\" is \"{second.DictionaryKey}\" in {first._alphabet.Path} as well: each language needs a short name of its own."));
        }
        return languages;
    }

    /// <summary>The letters of several languages in one file.</summary>
    public static byte[] Catalogue(IEnumerable<Language> languages) =>
        JsonSerializer.SerializeToUtf8Bytes(languages.Select(language => language.Letters()), JsonText.Compact);

    public byte[] AcceptedWords() => WordListFile.Write([.. OnBoard(_accepted)]);

    /// <summary>What must never appear between the words: also what may hide in a good word, and what is bad elsewhere but no word here.</summary>
    public byte[] RestrictedWords() => WordListFile.Write([.. OnBoard(_restricted), .. OnBoard(_filler), .. OnBoard(_everywhere).Except(_spellings.Value)]);

    public Dictionary<string, string> Letters() => JsonEntries.Read(_alphabet).ToDictionary(entry => entry.Key, entry => entry.Value);

    /// <summary>A word in the letters of the board, by the rules of its language: in Turkish "ip" becomes "İP", in French "café" "CAFE".</summary>
    public string OnBoard(string word) => TokenNormalizer.CaseFoldToUpper(
        TokenNormalizer.StripAccents(word, Alphabet.AccentStripMap), Alphabet.Alphabet, Alphabet.AlphabetLower, Alphabet.CaseFoldExpansions);

    /// <summary>What keeps a word off every board, or nothing. Words that clash with each other are the builder's business.</summary>
    public string? Objection(string word)
    {
        var letters = OnBoard(word);
        return letters.All(Alphabet.Alphabet.Contains) ? Objection(word, letters) : $"\"{word}\" may hold nothing but letters of the alphabet.";
    }

    /// <summary>The same for a word whose letters on the board are known.</summary>
    public string? Objection(string word, string letters)
    {
        if (letters.Length is < ShortestWord or > LongestWord)
            return $"\"{word}\" must have {ShortestWord} to {LongestWord} letters.";
        var reversed = string.Concat(letters.Reverse());
        if (letters == reversed)
            return $"\"{word}\" reads the same both ways, so it would be found twice.";
        foreach (var offence in _offences.Value)
        {
            if (letters.Contains(offence.Letters, StringComparison.Ordinal) || reversed.Contains(offence.Letters, StringComparison.Ordinal))
                return $"\"{word}\" holds \"{offence.Word}\", which must never appear.";
        }
        return _spellings.Value.Contains(letters) ? null : $"\"{word}\" is in no word list; is it misspelt?";
    }

    /// <summary>Whether two words on the board are one word, as singular and plural.</summary>
    public bool AreForms(string one, string other) => Stem(one) == Stem(other);

    /// <summary>What all forms of a word on the board have in common.</summary>
    // A letter and its marks are apart there, so that the marks alone can change.
    public string Stem(string word) => _stems.GetOrAdd(word, _ => _changing.Value?.Replace(word.Normalize(NormalizationForm.FormD), "") ?? word);

    /// <summary>Whether a title says a word of the board, another form of it, or what a longer one is made of, as "sail" in "sailcloth".</summary>
    public bool GivesAway(string title, string word)
    {
        var letters = OnBoard(title);
        return letters.Contains(word, StringComparison.Ordinal)
            || Regex.Split(letters, @"\P{L}+").Any(said => AreForms(said, word) || IsPart(said) || IsPart(Stem(said)));

        bool IsPart(string said) => said.Length >= ShortestPart && word.Contains(said, StringComparison.Ordinal);
    }

    static Regex Pattern(JsonEntry entry)
    {
        try
        {
            return new(entry.Value);
        }
        catch (ArgumentException exception)
        {
            throw new ContentException(entry.Fault(exception.Message));
        }
    }

    IEnumerable<string> OnBoard(SourceFile? file) => file == null ? [] : Words(file).Select(OnBoard);

    static IEnumerable<string> Words(SourceFile file) =>
        TextLines.Read(file).SelectMany(line => line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
}
