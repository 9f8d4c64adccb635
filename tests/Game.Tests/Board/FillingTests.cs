/*
 * Pins the exact boards that BoardBuilder and its filler providers make, so that a level looks the
 * same wherever it is built. The placed words are written first, and the filler then draws the
 * other cells from a seed computed from the level. The seed, the order of equal sort keys and the
 * restricted words are each tested too. A change to any of these steps can alter finished levels,
 * and shows here as a different string.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Words;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class FillingTests
{
    /// <summary>
    /// ROPE starts on the R of ANCHOR, so one cell is shared. GULL runs backwards along the bottom
    /// row.
    /// </summary>
    static readonly string[] Harbour = ["ANCHOR|0,0|E", "ROPE|0,5|S", "TIDE|2,1|SE", "GULL|6,6|W"];

    /// <summary>
    /// The first board has OEL at the start of its second row. Once that is restricted, the row
    /// reads OED, and some later cells change with it.
    /// </summary>
    [Theory]
    [InlineData("", "ANCHORC/OELRIOE/NTOPHPL/UOINOEE/DPDDRHE/GLATETL/ROALLUG")]
    [InlineData("OEL,CHO", "ANCHORC/OEDRIOE/NTOPHPL/UOINTEE/DPODRHE/GLACETL/ROALLUG")]   // "CHO" is part of a word of the level, so it blocks nothing
    public void A_level_has_the_same_letters_on_every_device(string restricted, string rows)
    {
        var filler = new PlacedWordPoolFillerProvider().WithServices(Dictionary(restricted));

        Assert.Equal(rows, Boards.Rows(new BoardBuilder().WithServices(filler).Build(Boards.Level("7x7", Harbour)).Letters));
    }

    [Fact]
    public void With_letter_weights_the_whole_alphabet_is_drawn()
    {
        // Takes the alphabet along when it ends.
        using var program = new HeadlessProgram();
        // One digit for each letter from A to Z. Q, B and V appear on the board although no word
        // of the level has them, while J, W and Y weigh 0 and do not appear.
        Resources.Register(AlphabetService.RESOURCE_PATH, """[{"id":"EN","Alphabet":"ABCDEFGHIJKLMNOPQRSTUVWXYZ","Weights":"91349122901943296916920201"}]""");
        var filler = new LetterWeightFillerProvider().WithServices(Dictionary(""), new AlphabetService());

        Assert.Equal(
            "ANCHORD/UPULQOR/TTHLEPH/IEIBGEP/HLRDAEL/OVAPEPR/UOALLUG",
            Boards.Rows(new BoardBuilder().WithServices(filler).Build(Boards.Level("7x7", Harbour)).Letters));
    }

    /// <summary>
    /// The numbers are fixed because string.GetHashCode differs from one .NET process to the next
    /// and could not serve as a seed.
    /// </summary>
    [Theory]
    [InlineData("3x2", "AB|0,0|E", -620469077)]
    [InlineData("5x5", null, 1483357087)]
    public void The_seed_comes_from_the_size_and_the_words(string size, string? word, int seed)
    {
        var level = word == null ? Boards.Level(size) : Boards.Level(size, word);

        Assert.Equal(seed, FillerProviderBase.ComputeFillSeed(level, level.Width, level.Height));
    }

    [Fact]
    public void A_cell_where_every_letter_spells_a_word_again_is_filled_all_the_same()
    {
        using var warnings = new LogLines();

        // Only A and B are in the pool. A cell that touches both an A and a B spells AB again
        // whichever letter it gets, so the filler must take one anyway and warn.
        var board = new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider()).Build(Boards.Level("4x3", "AB|0,0|E"));

        Assert.Equal("ABBA/AABA/BAAA", Boards.Rows(board.Letters));
        Assert.Equal("[FillerProvider] forced fill at (1,2); a placed-word duplicate is unavoidable", warnings[0]);
    }

    [Fact]
    public void A_word_that_leaves_the_grid_is_named_with_its_first_cell_outside()
    {
        // The columns run from 0 to 5. C and A fit in 4 and 5, and T would need column 6.
        var error = Assert.Throws<InvalidOperationException>(
            () => new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider()).Build(Boards.Level("6x6", "CAT|0,4|E")));

        Assert.Equal("Section 1, Level 1: word 'CAT' (dir E) cell (6,0) outside grid (6x6).", error.Message);
    }

    [Fact]
    public void Equal_keys_keep_the_order_that_the_boards_were_made_with()
    {
        // Indexes 0, 1, 2, 298 and 299 all get key 0. The sort returns them as 0, 298, 299, 2, 1,
        // where a stable sort would keep them ascending, so exchanging the sort would change
        // boards.
        var keys = Enumerable.Range(0, 300).Select(i => Math.Min(i, 300 - i) / 3).ToArray();
        var order = Enumerable.Range(0, keys.Length).ToArray();

        IntrospectiveSort.Sort(order, (a, b) => keys[a].CompareTo(keys[b]));

        Assert.Equal([0, 298, 299, 2, 1, 3, 295, 296, 297, 5, 4, 293], order[..12]);
        Assert.Equal(keys.Order(), order.Select(i => keys[i]));
    }

    /// <summary>
    /// Registers both lists but returns the service unloaded. The filler has the lists loaded when
    /// it needs them.
    /// </summary>
    static DictionaryService Dictionary(string restricted)
    {
        Resources.Register("Dictionaries/EN", WordListFile.Write(["ANCHOR"]));
        Resources.Register("RestrictedDictionaries/EN", WordListFile.Write(restricted.Split(',', StringSplitOptions.RemoveEmptyEntries)));
        return new();
    }
}
