/*
 * Checks that a saved session is fitted to the level it is read for: found words, hints, magnet
 * cells and rocket cells that do not belong there are dropped, and word indices are set right.
 */
using System.Linq;
using Velk.Board.Session;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class LevelSessionReaderTests
{
    // CAT lies in the upper row, DOG in the lower one, the middle is free.
    [Theory]
    [InlineData("""{"FoundWords":["DOG"],"FoundPlacementIndices":[1]}""", "1")]
    [InlineData("""{"FoundWords":["DOG","CAT"],"FoundPlacementIndices":[0,1]}""", "1 0")]      // the words have changed places
    [InlineData("""{"FoundWords":["CAT"]}""", "0")]                                            // from before places were saved
    [InlineData("""{"FoundWords":["CAT","CAT","COW"],"FoundPlacementIndices":[0,0,7]}""", "0")]
    [InlineData("""{"HintStates":[{"Word":"DOG","PlacementIndex":0},{"Word":"COW","PlacementIndex":1}]}""", "hint 1")]
    [InlineData("""{"MagnetStates":[{"X":1,"Y":1},{"X":1,"Y":0},{"X":9,"Y":1}]}""", "magnet 1,1")]
    [InlineData("""{"FireworksStates":[{"X":1,"Y":1},{"X":1,"Y":0},{"X":9,"Y":0}]}""", "rocket 1,0")]
    [InlineData("{}", "")]
    public void Only_what_fits_the_level_comes_back(string saved, string expected)
    {
        // The word decides and the saved index gives way: DOG and CAT saved with 0 and 1 come back
        // as 1 and 0. Magnet cells are kept only where no word lies, as 1,1, and rocket cells only
        // on a word, as 1,0; column 9 is off the board.
        var data = LevelSessionReader.Read(saved, Boards.Level("3x3", "CAT|0,0|E", "DOG|2,0|E"))!;

        Assert.Equal(expected, string.Join(' ', [
            .. data.FoundPlacementIndices.Select(index => $"{index}"),
            .. data.HintStates.Select(hint => $"hint {hint.PlacementIndex}"),
            .. data.MagnetStates.Select(cell => $"magnet {cell.X},{cell.Y}"),
            .. data.FireworksStates.Select(cell => $"rocket {cell.X},{cell.Y}"),
        ]));
        // Both lists are read side by side, so a dropped entry has to go from each.
        Assert.Equal(data.FoundPlacementIndices.Count, data.FoundWords.Count);
    }
}
