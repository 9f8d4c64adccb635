/*
 * Checks how AlphabetService reads its catalogue of letters, weights and accents, and what it
 * answers when an entry is faulty, unknown or unreadable. Load registers a JSON text under the
 * service's resource path and only then lets a new service read it. The log is compared along with
 * the values, because a field that is dropped must be reported too. Dispose takes the text away
 * again, since registered resources outlive a single test.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Velk.Board.Words;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class AlphabetServiceTests : IDisposable
{
    /// <summary>
    /// Opened before a test body runs, so it also catches what is logged during Load. xUnit makes a
    /// new instance for each test, so it starts empty.
    /// </summary>
    readonly LogLines _log = [];

    public void Dispose()
    {
        _log.Dispose();
        // Whoever is next reads the true letters.
        Resources.Unload<string>(AlphabetService.RESOURCE_PATH);
    }

    [Fact]
    public void A_language_has_its_letters_weights_and_accents()
    {
        var alphabets = Load("""
            {"id":"FR","Alphabet":"ABCE","AlphabetLower":"abce","Weights":"90x","AccentedLower":"éè","AccentedUpper":"ÉÈ",
             "WordHollinMap":"é=e;è=e;œ=oe;=;x","CaseFoldExpansions":"ß=SS;a=;b"}
            """);

        // Weights are "90x" for four letters: 9 and 0 are taken as digits, while the unreadable x
        // and the missing fourth one both become 1. The key matches in either case.
        Assert.Equal([9, 0, 1, 1], alphabets.GetWeightsOrFallback("fr", 4));
        Assert.Equal("Ecee", alphabets.StripAccents("Écèe", Language.French));
        Assert.Equal(["ß=SS"], alphabets.GetCaseFoldExpansionsOrFallback("FR").Select(pair => $"{pair.Key}={pair.Value}"));
        Assert.True(alphabets.IsBoardLetter('e', Language.French) && !alphabets.IsBoardLetter('é', Language.French));
        Assert.True(alphabets.IsAccentedVariant('É', Language.French));
        // Only the fold to two letters is logged. The incomplete pairs "=" and "x" are passed over
        // silently.
        Assert.Equal(["[AlphabetService] Skipping multi-char fold 'œ=oe' (1→N folds are out of scope)."], _log);
    }

    [Theory]
    [InlineData(""" "AlphabetLower":"ab","AccentedLower":"éèê","AccentedUpper":"ÉÈ" """,
        "[AlphabetService] FR: AccentedLower length (3) != AccentedUpper length (2); dropping accent fields.")]
    [InlineData(""" "AlphabetLower":"ab","AccentedLower":"b","AccentedUpper":"B" """,
        "[AlphabetService] FR: char 'B' appears in both Alphabet and AccentedUpper; dropping accent fields.")]
    [InlineData(""" "AlphabetLower":"a" """,
        "[AlphabetService] FR: alphabet length (2) != alphabetLower length (1); dropping lower mapping.")]
    public void A_faulty_field_is_reported_and_left_out(string fields, string message)
    {
        // The map alone does not make É an accented variant. That takes the two accent fields,
        // which are dropped or absent in these cases.
        var alphabets = Load($$"""{"id":"FR","Alphabet":"AB","WordHollinMap":"é=e",{{fields}}}""");

        Assert.Equal("AB", alphabets.GetAlphabetOrFallback("FR"));
        Assert.Equal([message], _log);
        Assert.False(alphabets.IsAccentedVariant('É', Language.French));
    }

    [Fact]
    public void An_unknown_language_gets_the_english_letters_and_one_warning()
    {
        var alphabets = Load("""{"id":"EN","Alphabet":"AB","AlphabetLower":"ab"}""");

        Assert.Equal("AB", alphabets.GetAlphabetOrFallback("xx"));
        Assert.Equal("ab", alphabets.GetAlphabetLowerOrFallback("XX"));
        Assert.Equal("AB", alphabets.GetAlphabetForLanguage(Language.Korean));

        // "XX" adds no line after "xx", so a key is reported once whatever its case. Korean is a
        // new key and gets its own line.
        Assert.Equal(["[AlphabetService] Key 'xx' not found; falling back to EN", "[AlphabetService] Key 'Korean' not found; falling back to EN"], _log);
    }

    [Fact]
    public void A_broken_catalogue_is_reported_and_leaves_empty_values()
    {
        var alphabets = Load("{\"id\":");

        Assert.Equal("", alphabets.GetAlphabetOrFallback("EN"));
        Assert.Equal([1, 1], alphabets.GetWeightsOrFallback("EN", 2));
        Assert.StartsWith("[AlphabetService] Parse", _log[0]);
    }

    static AlphabetService Load(string entry)
    {
        // The catalogue is a JSON array, so the single entry is wrapped in brackets.
        Resources.Register(AlphabetService.RESOURCE_PATH, $"[{entry}]");
        var alphabets = new AlphabetService();
        alphabets.Load();
        return alphabets;
    }
}
