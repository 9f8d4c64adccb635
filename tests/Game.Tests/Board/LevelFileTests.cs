/*
 * Checks how the text of a section file becomes levels, and what is said when it cannot. Each test
 * starts from one good level, which File wraps into a section with a set, and then changes, cuts
 * or repeats parts of it. Parse gives back levels or throws a LevelDataParseException whose
 * message is compared word for word. The deduper works on the same text before it is parsed, so
 * its result is read back through the parser.
 */
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class LevelFileTests
{
    /// <summary>
    /// Words are parted by '-', and each has its letters, its start and its direction; a '.' behind
    /// the letters marks the best word. The start is written Y first: "0,2" is column 2 in row 0.
    /// </summary>
    const string Good = """{"l":"7","t":"2","w":"CAT.|0,2|SE-ICE CREAM|1,0|E","s":"10x12","c":"Food","p":"1"}""";

    [Fact]
    public void A_level_is_read_with_its_words_and_its_free_cells()
    {
        // The section id has blanks around it in the file and still has to match the 3 that the
        // caller expects.
        var level = Assert.Single(LevelDataParser.Parse(File(" 3 ", Good), 3));

        Assert.Equal((3, 2, 7, 10, 12, "Food", 1),
            (level.SectionId, level.SetId, level.LevelId, level.Width, level.Height, level.CategoryName, level.CategoryType));
        // The length counts letters without the blank, so ICE CREAM is 8 long.
        Assert.Equal(["CAT 2,0 SE 3 True", "ICE CREAM 0,1 E 8 False"],
            level.Words.Select(word => $"{word.Word} {word.X},{word.Y} {word.Direction} {word.Length} {word.IsBestWord}"));
        // The words cross in one cell.
        Assert.Equal(120 - 10, level.FillerCellCount);
        // Free cells come row by row from the top; 2,0 is left out because the C of CAT lies
        // there.
        Assert.Equal([new(0, 0), new(1, 0), new(3, 0)], level.FillerCells.Take(3));
    }

    [Theory]
    [InlineData("\"w\":\"CAT..|0,0|E\"", "word token 'CAT..|0,0|E' has more than one trailing '.'.")]
    [InlineData("\"w\":\"CAT|0,0|e\"", "word token 'CAT|0,0|e' has unknown direction 'e'.")]
    [InlineData("\"w\":\"CAT|0|E\"", "word token 'CAT|0|E' position '0' must be 'Y,X'.")]
    [InlineData("\"w\":\"CAT.|a,0|E\"", "word 'CAT' Y: cannot parse 'a' as int.")]
    [InlineData("\"w\":\"CAT|0,0\"", "word token 'CAT|0,0' must have 3 parts separated by '|'.")]
    [InlineData("\"w\":\"CAT|0,0|E-\"", "empty word token.")]
    [InlineData("\"w\":\"\"", "words string is null or empty.")]
    [InlineData("\"s\":\"10X12\"", "size '10X12' must be in 'WxH' form.")]
    [InlineData("\"s\":\"10x1.5\"", "size height: cannot parse '1.5' as int.")]
    [InlineData("\"s\":null", "size string is null or empty.")]
    [InlineData("\"p\":null", "Level.p: cannot parse '' as int.")]
    [InlineData("\"t\":\"9\"", "Level.t='9' does not match parent Set.t='2'.")]
    [InlineData("\"w\":\"CAT|0,0|E-TAC|1,0|E-CAT|2,0|E-LEVEL|3,0|E\"",
        "word 'CAT' appears 2 times in word list (duplicates not allowed); "
        + "word 'CAT' and its reverse 'TAC' both present in word list (reverse duplicates not allowed)")]
    public void A_faulty_level_is_named_with_all_that_is_wrong(string wrongField, string message)
    {
        // A later field of the same name replaces the good one.
        var text = File("3", Good[..^1] + "," + wrongField + "}");

        // The message begins with section and level, so a faulty file can be found from it alone.
        // Where several things are wrong, as in the last row, they are joined by "; " instead of
        // stopping at the first.
        Assert.Equal("Section 3, Level 7: " + message, Error(text));
    }

    [Theory]
    [InlineData("{\"Sections\":[]}", "Section 3: expected exactly 1 entry in 'Sections', got 0.")]
    [InlineData("{\"Sections\":[{\"s\":\"4\"}]}", "Section id mismatch: file claims '4' but caller expected '3'.")]
    [InlineData("{\"Sections\":[{\"s\":\"3\"}]}", "Section 3: 'Sets' is missing or empty.")]
    [InlineData("{\"Sections\":[{\"s\":\"3\",\"Sets\":[{\"t\":\"x\"}]}]}", "Section 3: Set.t: cannot parse 'x' as int.")]
    [InlineData("", "Section 3: QuasselJson failed to deserialize the section file: returned null.")]
    public void A_faulty_file_is_named_with_its_section(string text, string message) => Assert.Equal(message, Error(text));

    [Fact]
    public void A_file_cut_off_anywhere_gives_a_message_and_never_another_failure()
    {
        var text = File("3", Good);

        // Each piece has to end in a LevelDataParseException, because Assert.Throws does not
        // accept another type, not even a derived one. The longest piece tried lacks the last
        // three characters.
        for (var length = 0; length < text.Length - 2; length++)
            Assert.NotEmpty(Error(text[..length]));
    }

    [Fact]
    public void Tidying_keeps_the_first_of_equal_words_and_says_what_it_dropped()
    {
        // The word list becomes CAT, TAC, CAT, DOG. The first CAT stays with its place and its
        // mark, TAC goes as its reverse and the second CAT as its double.
        var text = File("3", Good.Replace("ICE CREAM|1,0|E", "TAC|1,0|E-CAT|2,0|E-DOG|3,0|E"));
        var drops = new List<string>();

        Assert.Equal("CAT.|0,2|SE-DOG|3,0|E", LevelWords(WordListDeduper.DedupeSectionFileText(text, drops)));
        Assert.Equal(
            ["Section 3, Level 7: dropped word 'TAC' (reverse of kept 'CAT')", "Section 3, Level 7: dropped duplicate word 'CAT'"], drops);
        // Text that cannot be read as JSON comes back unchanged, so the fault is left for the
        // parser to report.
        Assert.Equal("{\"Sections\":3", WordListDeduper.DedupeSectionFileText("{\"Sections\":3", drops));
    }

    /// <summary>
    /// Writes the parsed words the way the file does, Y before X and with the '.' of the best word,
    /// so that they can be compared with the "w" field.
    /// </summary>
    static string LevelWords(string text) => string.Join('-', LevelDataParser.Parse(text, 3)[0].Words.Select(
        word => $"{word.Word}{(word.IsBestWord ? "." : "")}|{word.Y},{word.X}|{word.Direction}"));

    static string File(string id, string level) => $$"""{"Sections":[{"s":"{{id}}","Sets":[{"t":"2","Levels":[{{level}}]}]}]}""";

    static string Error(string text) => Assert.Throws<LevelDataParseException>(() => LevelDataParser.Parse(text, 3)).Message;
}
