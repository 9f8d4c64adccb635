/*
 * Checks the list of words beside the board: its order, the places of its letters, its rows and
 * the room around its icons. The order and the rows are computed from plain values, the letters
 * need a label with text, and the icons need a whole running level.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.WordList;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class WordListTests
{
    [Fact]
    public void A_level_lists_its_words_in_the_same_order_everywhere()
    {
        var words = Boards.Level("5x5", "AB|0,0|E", "CD|1,0|E", "EF|2,0|E", "GH|3,0|E", "IJ|4,0|E").Words;

        // The order is written out, so a change to the shuffling shows here even if it still gives
        // the same order on each run.
        Assert.Equal(["GH", "EF", "AB", "IJ", "CD"], WordListShuffler.Shuffle(words, seed: 1).Select(word => word.Word));
    }

    [Theory]
    [InlineData("LAKE", Language.English, true)]
    [InlineData("\u05D0\u05D2\u05DD", Language.Hebrew, false)]
    public void Letters_fly_to_where_the_word_is_read(string word, Language language, bool isFromLeft)
    {
        using var program = new HeadlessProgram();
        var label = new SceneObject("Word").Add<Label>();
        label.SetTextRtl(word, language);

        Assert.True(WordGlyphTargets.TryGet(label, word, out var places, out _));
        Assert.Equal(word.Length, places.Count);
        // The places follow the letters of the word, not the screen. The first Hebrew letter
        // therefore lies to the right of the last one.
        Assert.Equal(isFromLeft, places[0].X < places[^1].X);
    }

    // A word is as wide as it has letters, times ten, at a size of 100; the row is 100 wide and gaps take 10.
    [Theory]
    [InlineData("aaaa bbbb", "0 0", 18)]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa bbbbbbbbbbbbbbbbbbbbbbbbbbbbbbb", "0 1", 18)]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaa bbbbbbbbbbbbbbbbbbbb cccccccccc ddd", "0 1 1 0", 18)]
    public void Words_take_as_few_rows_as_their_size_allows(string words, string rows, float size)
    {
        // At size 18 a letter is 1.8 wide, so "aaaa bbbb" takes 7.2 + 10 + 7.2 = 24.4 of 100 and
        // stays in one row. Rows need not follow the order of the words: in the last case the
        // fourth goes back to row 0.
        var layout = WordListLayoutComputer.Compute(words.Split(' '), word => word.Length * 10, 100, new WordListMeasures { HorizontalSpacing = 10 });

        Assert.Equal(rows, string.Join(' ', layout.Items.Select(item => item.RowIndex)));
        Assert.Equal(size, layout.FontSize, 0.1f);
    }

    [Fact]
    public void What_a_word_carries_keeps_off_who_sits_at_the_end_of_the_one_beside_it()
    {
        // Half a butterfly and half a thing.
        const float room = 11 + 10;

        using var level = new PlayedLevel(level: 60);
        var words = Scenes.Find<WordListView>()!;
        foreach (var word in words.SpawnedViews)
        {
            words.SetAddon(word.PlainWord, Icons.Load(Icons.Coin));
            words.MakeRoomBehind(word.PlainWord);
        }
        // Places are read only after the loop, when each word has its icon and its room, since the
        // room made for one word may move others. Each icon is measured against the right end of
        // all words, its own included.
        foreach (var thing in words.SpawnedViews.Select(static word => word.CenterBackAddon.Transform.Position))
            Assert.All(words.SpawnedViews, word => Assert.True(Vector3.Distance(thing, word.RightAddonParent.Position) > room));
    }
}
