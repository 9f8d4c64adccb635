/*
 * Checks how words in the word list are hidden: which letters show, which cover wins, which words
 * are covered and which mechanic a level gets. CoverPlanBuilder chooses the open letters and
 * CoverRenderer turns that plan into text, so the two are tested as a pair. The registries and the
 * picker are tested alone, without a running level.
 */
using System.Linq;
using Velk.Board.Covers;
using Velk.Board.Levels;
using Velk.Board.Mechanics;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class CoverTests
{
    /// <summary>
    /// Type 3 opens the first two vowels that stand together, EA in BEAUTY, and type 4 does so for
    /// consonants, GH in NIGHT. BANANA and OBOE have no such pair and fall back to the first
    /// letter. Vowels match in either case, and a space stays a space.
    /// </summary>
    [Theory]
    [InlineData("APPLE", 0, "A****")]
    [InlineData("APPLE", 1, "A***E")]
    [InlineData("APPLE", 10, "****E")]
    [InlineData("BEAUTY", 3, "*EA***")]
    [InlineData("BANANA", 3, "B*****")]
    [InlineData("OBOE", 4, "O***")]
    [InlineData("NIGHT", 4, "**GH*")]
    [InlineData("ice cream", 5, "i*e **ea*")]
    [InlineData("AREA", 12, "*R**")]
    public void The_theme_of_a_level_decides_which_letters_of_a_covered_word_tell(string word, int categoryType, string shown)
    {
        var plan = CoverPlanBuilder.Build(word, HiddenStyle.FirstLetterOpenCovered, categoryType, vowels: "AEIOU");

        Assert.Equal(shown, CoverRenderer.Render(word, HiddenStyle.FirstLetterOpenCovered, plan));
    }

    /// <summary>
    /// A question mark stands for a whole word, so it also hides the length. Stars keep one sign
    /// for each letter.
    /// </summary>
    [Theory]
    [InlineData("TEA", HiddenStyle.Open, "TEA")]
    [InlineData("TEA", HiddenStyle.QuestionCovered, "?")]
    [InlineData("ICE CREAM", HiddenStyle.QuestionCovered, "? ? ")]
    [InlineData("ICE CREAM", HiddenStyle.LetterCovered, "*** *****")]
    public void A_strong_cover_hides_every_letter(string word, HiddenStyle style, string shown) =>
        Assert.Equal(shown, CoverRenderer.Render(word, style, CoverPlanBuilder.Build(word, style, 1, "AEIOU")));

    [Fact]
    public void A_weak_cover_leaves_a_stronger_one_in_place()
    {
        var covers = new WordCoverRegistry();

        Assert.True(covers.Set("HERON", HiddenStyle.LetterCovered));
        // False tells the caller that nothing changed.
        Assert.False(covers.Set("HERON", HiddenStyle.FirstLetterOpenCovered));

        Assert.True(covers.TryGet("HERON", out var style));
        Assert.Equal(HiddenStyle.LetterCovered, style);
    }

    /// <summary>
    /// A full stop marks a best word. FIR comes before the longer WILLOW for that reason, and words
    /// of equal length go by the alphabet, as BIRCH before MAPLE. A count beyond the list takes all
    /// words, and a negative one takes none.
    /// </summary>
    [Theory]
    [InlineData("OAK ELDER. FIR. WILLOW", 1, "ELDER")]
    [InlineData("OAK MAPLE FIR ELM BIRCH", 2, "BIRCH MAPLE")]
    [InlineData("OAK ELDER FIR. WILLOW", 3, "FIR WILLOW ELDER")]
    [InlineData("OAK FIR", 9, "FIR OAK")]
    [InlineData("OAK FIR", -1, "")]
    public void The_best_words_are_covered_first_and_then_the_longest(string words, int count, string covered)
    {
        var placements = words.Split(' ').Select(word => new WordPlacement(word.TrimEnd('.'), 0, 0, WordDirection.E, word.EndsWith('.'))).ToList();

        Assert.Equal(covered, string.Join(' ', WordsToCoverPicker.Pick(placements, count).Select(word => word.Word)));
    }

    [Fact]
    public void A_level_of_an_unknown_kind_gets_the_same_mechanic_every_time()
    {
        var registry = new MechanicRegistry();
        Assert.Same(NoOpMechanic.Instance, registry.Get('Q', 1));
        foreach (var letter in "ABCDE")
            registry.Register(letter, new PassiveCoverMechanic(static _ => 0, HiddenStyle.Open, null!));

        // Q and R are both unregistered, so the level number alone decides, and the same number
        // must give the same mechanic.
        Assert.Same(registry.Get('Q', 77), registry.Get('R', 77));
        Assert.True(Enumerable.Range(1, 50).Select(level => registry.Get('Q', level)).Distinct().Count() > 1);
    }
}
