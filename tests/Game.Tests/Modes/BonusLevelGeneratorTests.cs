/*
 * Pins the bonus generator to one exact board for a fixed seed, and to a refusal when the copies
 * asked for cannot fit.
 */
using System;
using System.Linq;
using Velk.Modes.Bonus;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Modes;

public sealed class BonusLevelGeneratorTests
{
    [Fact]
    public void A_seed_always_grows_the_same_board()
    {
        var board = BonusLevelGenerator.GenerateBoard("CAT", seed: 1, target: 3, rows: 4, cols: 4, dictionary: null);

        Assert.Equal("CATA/CATC/CTAT/TCAA", Boards.Rows(board.Grid));
        // Copies may share letters: the one running north-east from 2,0 uses the A and the T of
        // others.
        Assert.Equal(["0,0 E", "2,0 NE", "1,0 E"], board.Words.Select(word => $"{word.Y},{word.X} {word.Direction}"));
    }

    [Fact]
    public void A_seed_that_cannot_place_every_copy_is_refused()
    {
        // Three letters on 3x4 have at most 28 placements in eight directions, so 30 copies cannot
        // be reached.
        var error = Assert.Throws<InvalidOperationException>(
            () => BonusLevelGenerator.GenerateBoard("CAT", seed: 1, target: 30, rows: 3, cols: 4, dictionary: null));

        Assert.Matches(@"^BonusLevelGenerator: placed \d+/30 copies of 'CAT' \(seed 1, 3x4\)\. Seed is not valid for this size\.$", error.Message);
    }
}
