/*
 * Checks the word lists that DictionaryService loads for a language, and the binary format that
 * WordListFile writes for them. Each test that loads uses its own language codes, T1 to T4,
 * because registered resources are shared between tests.
 */
using Tervin.Engine;
using Velk.Board.Words;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class DictionaryServiceTests
{
    readonly DictionaryService _dictionary = new();

    [Fact]
    public void Words_are_found_whatever_their_case_and_their_alphabet()
    {
        // A length above 127 no longer fits into one length byte, so this word covers the longer
        // form.
        var longWord = new string('A', 130);
        Resources.Register("Dictionaries/T1", WordListFile.Write(["CAT", "ПРИВЕТ", "Straße", longWord]));
        Resources.Register("RestrictedDictionaries/T1", WordListFile.Write(["FOUL", "Foul", "ПЛОХО"]));

        _dictionary.Load("T1");

        foreach (var word in new[] { "cat", "привет", "STRAßE", longWord.ToLowerInvariant() })
            Assert.True(_dictionary.Contains(word), word);
        Assert.False(_dictionary.Contains("CA") || _dictionary.Contains("CATS") || _dictionary.Contains(""));
        Assert.True(_dictionary.IsRestricted("foul") && _dictionary.IsRestricted("плохо") && !_dictionary.IsRestricted("CAT"));
        // FOUL and Foul count as one word. The longest is ПЛОХО with 5 letters, counted in
        // characters and not in its 10 UTF-8 bytes.
        Assert.Equal((2, 5), (_dictionary.RestrictedWords.Count, _dictionary.MaxRestrictedWordLength));
    }

    [Fact]
    public void The_file_holds_the_count_and_then_each_word_behind_its_length()
    {
        var bytes = WordListFile.Write(["CAT", new string('A', 130)]);

        // The count takes four bytes, lowest first. 130 is 2 + 1 × 128, written as 0x82, which is
        // 2 with the continuation bit, and then 0x01.
        Assert.Equal([2, 0, 0, 0, 3, (byte)'C', (byte)'A', (byte)'T', 0x82, 0x01, (byte)'A'], bytes[..11]);
    }

    [Fact]
    public void A_missing_or_empty_file_has_no_words()
    {
        // Three bytes are too few even for the count, and the main list of T2 is not registered at
        // all.
        Resources.Register("RestrictedDictionaries/T2", new byte[3]);

        _dictionary.Load("T2");

        Assert.True(_dictionary.IsLoaded);
        Assert.False(_dictionary.Contains("CAT"));
        Assert.Equal(0, _dictionary.MaxRestrictedWordLength);
    }

    /// <summary>
    /// In order: two words promised but one present, a length of 9 with one byte left, the largest
    /// int as count, and a count of -1.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 2, 0, 0, 0, 1, 65 })]
    [InlineData(new byte[] { 1, 0, 0, 0, 9, 65 })]
    [InlineData(new byte[] { 255, 255, 255, 127, 1, 65 })]   // would reserve gigabytes
    [InlineData(new byte[] { 255, 255, 255, 255, 1, 65 })]
    public void A_damaged_list_is_an_empty_one_and_never_that_of_another_language(byte[] damaged)
    {
        Resources.Register("Dictionaries/T3", WordListFile.Write(["CAT"]));
        Resources.Register("Dictionaries/T4", damaged);
        // CAT has to be known first, or the test could not show that a failed load clears the
        // previous language. The A that was readable before the damage must go as well.
        _dictionary.Load("T3");

        _dictionary.Load("T4");

        Assert.True(_dictionary.IsLoaded);
        Assert.False(_dictionary.Contains("CAT") || _dictionary.Contains("A"));
    }
}
