/*
 * Checks how a table of groups such as 4-A becomes a letter for each level, together with the
 * number of earlier levels of that letter. Tables go straight into the service first; then a
 * faulty one arrives as a remote value in a started run.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Levels;
using Xunit;

namespace Velk.Tests.Toolkit.Levels;

public sealed class DifficultyServiceTests
{
    /// <summary>
    /// The counted groups fill levels 1 to 24, and the last group repeats its 12 letters from 25
    /// on. Level 100 has index 75 there, and 75 % 12 = 3 is a B; before it stand 9 + 6 * 3 = 27
    /// others.
    /// </summary>
    const string BuiltIn = "4-A,5-B,3-E,1-B,1-A,1-B,2-E,2-A,2-B,3-E,0-AAEBBEAAABEE";

    [Theory]
    [InlineData(BuiltIn, 1, 'A', 0)]
    [InlineData(BuiltIn, 5, 'B', 0)]
    [InlineData(BuiltIn, 13, 'B', 5)]
    [InlineData(BuiltIn, 24, 'E', 7)]
    [InlineData(BuiltIn, 25, 'A', 7)]   // the repeating block begins
    [InlineData(BuiltIn, 36, 'E', 11)]
    [InlineData(BuiltIn, 37, 'A', 12)]   // and begins again
    [InlineData(BuiltIn, 100, 'B', 27)]
    [InlineData("3-AB,0-X", 6, 'B', 2)]
    [InlineData("3-AB,0-X", 9, 'X', 2)]
    [InlineData("5-AB", 3, 'A', 1)]   // a single group only repeats
    [InlineData("2-A-B,0-X", 5, '-', 1)]
    [InlineData("1-A,0-", 2, '\0', 0)]   // nothing repeats: no letter
    [InlineData(null, 1, '\0', 0)]
    public void A_level_has_a_letter_and_the_number_of_such_levels_before_it(string? table, int level, char letter, int before) =>
        Assert.Equal(new DifficultyInfo(letter, before), new DifficultyService(table).GetDifficulty(level));

    [Fact]
    public void A_group_without_its_parts_is_refused()
    {
        var error = Assert.Throws<FormatException>(() => new DifficultyService("3-A,,0-B"));
        Assert.Equal("Difficulty group '' is missing a '-' separator.", error.Message);
        Assert.Throws<FormatException>(() => new DifficultyService("x-A"));
    }

    [Theory]
    [InlineData("3-A,")]
    [InlineData("2147483647-ABCD,0-X")]
    public void A_slip_in_the_remote_value_keeps_nobody_from_playing(string table)
    {
        // Registered before the start, so that the service meets it when it is built. E at level
        // 10 is the answer of BuiltIn; the second table, if taken, would give B after two others.
        using var run = new ToolkitRun(beforeStart: () => Resources.Register("QuasselRemoteDefaults", "level_type_config∫" + table));

        Assert.Equal(new DifficultyInfo('E', 0), run.Get<DifficultyService>().GetDifficulty(10));
    }
}
