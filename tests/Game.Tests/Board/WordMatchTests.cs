/*
 * Checks how a drawn path is matched with the words of a level. The matcher is given the text
 * under the path and the path itself; it looks at the cells first and then at the letters,
 * forwards and backwards. Words already in _found are reported as duplicates. Matcher joins the
 * level, the found words and the turning of the board, which the tests set through the two fields.
 */
using System.Linq;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Matching;
using Velk.Board.Words;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class WordMatchTests
{
    /// <summary>
    /// CAT runs along the top row from 0,0 to 2,0, and DOG runs upwards from 2,4 to 2,2.
    /// </summary>
    static readonly LevelData Level = Boards.Level("5x5", "CAT|0,0|E", "ICE CREAM|0,0|SE", "DOG|4,2|N");

    readonly FoundWords _found = new();
    bool _isTurned;

    // The text is what the cells say; a path is its first cell, its step and its length.
    [Theory]
    [InlineData("CAT", "0,0 1,0 3", WordMatchResult.LevelWord, "CAT", "0,0 1,0 3")]
    [InlineData("TAC", "2,0 -1,0 3", WordMatchResult.LevelWord, "CAT", "0,0 1,0 3")]       // backwards
    [InlineData("CAT", "4,2 0,1 3", WordMatchResult.LevelWord, "CAT", "4,2 0,1 3")]        // the same letters elsewhere
    [InlineData("icecream", "1,1 1,0 8", WordMatchResult.LevelWord, "ICE CREAM", "1,1 1,0 8")]
    [InlineData("DOG", "2,4 0,-1 3", WordMatchResult.DuplicateLevelWord, "DOG", "0,0 0,0 0")]
    [InlineData("GOD", "0,0 1,1 3", WordMatchResult.DuplicateLevelWord, "DOG", "0,0 0,0 0")]
    [InlineData("CA", "0,0 1,0 2", WordMatchResult.None, null, "0,0 0,0 0")]
    public void A_run_is_a_word_by_its_cells_or_else_by_its_letters(string text, string path, WordMatchResult result, string? word, string run)
    {
        // DOG is found beforehand, so the rows with its letters, read either way, give a
        // duplicate: the word is named, but the run stays empty.
        _found.MarkFound(Level.Words[2]);

        Assert.Equal(result, Matcher().TryMatchLevelOnly(text, Path(path), out var placement, out var matched));
        // A word drawn backwards over its own cells gives the run in reading order, from 0,0 and
        // not from 2,0. Letters found elsewhere give the run that was drawn.
        Assert.Equal((word, Path(run)), (placement?.Word, matched));
    }

    [Fact]
    public void A_board_on_its_side_is_read_as_it_is_seen()
    {
        _isTurned = true;

        // The text "?" fits no word, so only the cells can lead to CAT. Drawn downwards on the
        // turned board, they are the cells of its row.
        Assert.Equal(WordMatchResult.LevelWord, Matcher().TryMatchLevelOnly("?", Path("0,0 0,1 3"), out var word, out _));
        Assert.Equal("CAT", word!.Word);
    }

    [Fact]
    public void A_finger_that_lets_go_too_late_has_still_drawn_its_word()
    {
        // The candidates go from the longest path to the shorter ones. CATS is no word of the
        // level, so the next one, CAT, is taken.
        var candidates = new[] { ("CATS", Path("0,0 1,0 4")), ("CAT", Path("0,0 1,0 3")), ("CA", Path("0,0 1,0 2")) };

        Assert.Equal(WordMatchResult.LevelWord, Matcher().TryMatchLookback(candidates, out var word, out _, out _));
        Assert.Equal("CAT", word!.Word);

        _found.MarkFound(word);
        // With CAT found there is nothing new among the candidates, but the flag still tells that
        // a known word was drawn.
        Assert.Equal(WordMatchResult.None, Matcher().TryMatchLookback(candidates, out _, out _, out var sawDuplicate));
        Assert.True(sawDuplicate);
    }

    WordMatchOrchestrator Matcher()
    {
        // The turning is asked for through a function, so the mapper sees the value of _isTurned
        // at the time of the match.
        var matcher = new WordMatchOrchestrator(
            new WordValidator(), new DictionaryService(), _found, new PlacementCellMapper { TransposedOverride = () => _isTurned });
        matcher.SetLevel(Level);
        return matcher;
    }

    static DragPathSnap.Path Path(string text)
    {
        // Five numbers: X and Y of the first cell, X and Y of the step, and the length.
        var numbers = text.Split(' ', ',').Select(int.Parse).ToArray();
        return new(new(numbers[0], numbers[1]), new(numbers[2], numbers[3]), numbers[4]);
    }
}
