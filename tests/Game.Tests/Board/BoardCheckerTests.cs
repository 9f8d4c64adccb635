/*
 * Runs BoardChecker on small levels and looks for the problem it should name, or for none at all.
 * The filler and the checker share one dictionary, which must be loaded after its word lists are
 * registered.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Words;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class BoardCheckerTests
{
    /// <summary>
    /// NIP counts because PINT begins with it backwards. SLUOF holds FOUL backwards inside one
    /// placed word, which is allowed, whereas FO and UL spell it across two words. DOG overwrites
    /// the C of CAT, leaving no CAT to read.
    /// </summary>
    [Theory]
    [InlineData("8x8", "ANCHOR|0,0|E-TIDE|2,1|SE", null)]
    [InlineData("8x8", "LEVEL|0,0|E", "'LEVEL' reads the same both ways")]
    [InlineData("8x8", "NIP|0,0|E-PINT|3,0|E", "'NIP' is the beginning or the end of 'PINT'")]
    [InlineData("8x8", "SLUOF|0,0|E", null)]
    [InlineData("8x8", "CAT|0,0|E-DOG|0,0|S", "'CAT' can be read 0 times on the board")]
    [InlineData("8x8", "FO|0,0|E-UL|0,2|E", "'FOUL', which must never appear, can be read on the board")]
    [InlineData("4x3", "AB|0,0|E", "'AB' can be read 15 times on the board")]
    [InlineData("4x3", "CAT|0,3|E", "Section 1, Level 1: word 'CAT' (dir E) cell (4,0) outside grid (4x3).")]
    public void A_level_that_would_annoy_the_player_is_named(string size, string words, string? problem)
    {
        Resources.Register("Dictionaries/EN", WordListFile.Write(["CAT"]));
        Resources.Register("RestrictedDictionaries/EN", WordListFile.Write(["FOUL"]));
        var dictionary = new DictionaryService();
        dictionary.Load("EN");

        var problems = new BoardChecker(new PlacedWordPoolFillerProvider().WithServices(dictionary), dictionary)
            .FindProblems(Boards.Level(size, words.Split('-')));

        // Other problems may be listed beside the expected one, but a good level must have none.
        if (problem == null)
            Assert.Empty(problems);
        else
            Assert.Contains(problem, problems);
    }
}
