/*
 * Pins the texts that describe a wheel and its spins: what a seed turns into, how such a text is
 * read back into rounds, and what one item is worth in another. The reading test turns each round
 * into a short string through Describe, so that a row can state a whole outcome at a glance.
 */
using System.Linq;
using Tervin.Palvo.Tools;
using Velk.FortuneWheel;
using Xunit;

namespace Velk.Tests.Live.Wheel;

public sealed class WheelTextTests
{
    [Theory]
    [InlineData(1, "2{0b3gg}4g1g4G1G3")]
    [InlineData(2, "6gg2{0b3GGGG}0g[g50]4gg6g51")]
    [InlineData(42, "52{0b3GGG}6G7g0g[g50]6gg1")]
    public void The_same_dice_always_give_the_same_wheel(int seed, string sequence) => Assert.Equal(
        ("g5g20l1g10g25a1g15g100", sequence),
        OldWheelSequenceGenerator.GenerateStandardWheelSequence(6, 0, new PCGRandom(seed)));

    /// <summary>
    /// Outside brackets, the coin rows add 2 for g and 3 for G: "5Ggg" gives 3+2+2 = 7, "4Gg" gives
    /// 5.
    /// </summary>
    [Theory]
    [InlineData("*", "")]
    [InlineData("3", "3")]
    [InlineData("1g", "1>1 Coin x2")]
    [InlineData("5Ggg", "5>5 Coin x7")]
    [InlineData("2hg", "2>2 Hint x5")]
    [InlineData("2[g50]", "2[Coin 50]")]
    [InlineData("0[hG]", "0[Hint 1,Coin 1]")]
    [InlineData("4[x7]4[x]", "4[Coin 7] 4[Coin 100]")]
    [InlineData("6{1hh4Gg}", "6{1 Hint x4,4 Coin x5}")]
    [InlineData("gg[5]{3b}1", "1")]   // nothing to belong to
    public void A_text_tells_where_each_spin_lands_and_what_it_changes(string text, string rounds)
    {
        using var program = new HeadlessProgram();
        // Join runs through the rounds here, before the program is disposed.
        Assert.Equal(rounds, string.Join(' ', StateManager.ParseSequence(text).Select(Describe)));
    }

    /// <summary>
    /// A hint equals 100 coins: 100 coins doubled make 2 hints, 1 hint tripled makes 300 coins. Too
    /// little for a single piece comes to 0.
    /// </summary>
    [Theory]
    [InlineData(ItemType.Coin, 100, ItemType.Hint, 2, 2)]
    [InlineData(ItemType.Coin, 5, ItemType.GiftBox, 2, 0)]
    [InlineData(ItemType.Hint, 1, ItemType.Coin, 3, 300)]
    public void Things_are_worth_something_in_others(ItemType type, int amount, ItemType other, int multiplier, int expected) =>
        Assert.Equal(expected, new ItemData(type, amount).ConvertTo(other, multiplier));

    /// <summary>
    /// A part that is null leaves no mark, while an empty list would still show its brackets.
    /// </summary>
    static string Describe(RoundInfo round) =>
        $"{round.SliceIndex}"
        + (round.Transformation is { } change ? ">" + Describe(change) : "")
        + (round.HiddenRewards is { } hidden ? $"[{string.Join(',', hidden.Select(item => $"{item.Type} {item.Amount}"))}]" : "")
        + (round.ExtraTransformations is { } extra ? $"{{{string.Join(',', extra.Select(Describe))}}}" : "");

    static string Describe(TransformationData change) => $"{change.SliceIndex} {change.Type} x{change.Multiplier}";
}
