/*
 * Checks how rewards are represented outside the popups: as text in settings, as inventory types
 * and as stored JSON. Bad entries in settings are dropped quietly, while a type without a mapping
 * throws, so a gap in the mapping is noticed.
 */
using System;
using System.Linq;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Xunit;

namespace Velk.Tests.Toolkit.Rewards;

public sealed class RewardModelTests
{
    /// <summary>
    /// Entries are split at "|" and name from count at ":". Spaces and a plus sign are allowed, and
    /// repeated names stay separate. Names are case-sensitive, and the count must be a whole number
    /// from 1 that fits an int, so 2147483648 drops out.
    /// </summary>
    [Theory]
    [InlineData("coin:150|hint:1|rocket:1", "Coin 150, Hint 1, Fireworks 1")]
    [InlineData("magnet_hint:2|double_trail:60|xp:5|endless_offer:25", "Magnet 2, TimedDoubleTrail 60, Voyage 5, EndlessOffer 25")]
    [InlineData(" coin : +5 |coin:7", "Coin 5, Coin 7")]
    [InlineData("|Coin:1|coin:0|coin:-4|coin:4x|coin:2147483648|coin|coin:1:2|gold:1|hint:3|", "Hint 3")]
    [InlineData(null, "")]
    public void Settings_name_rewards_and_what_makes_no_sense_is_left_out(string? text, string rewards) =>
        Assert.Equal(rewards, string.Join(", ", RewardStringParser.Parse(text).Select(reward => $"{reward.Type} {reward.Count}")));

    [Fact]
    public void Every_counted_reward_is_an_item_and_back()
    {
        // Goes through the enum itself, so a newly added reward type fails here until it is mapped
        // both ways or excluded.
        foreach (var type in Enum.GetValues<RewardType>().Except([RewardType.None, RewardType.EndlessOffer, RewardType.ProOffer]))
            Assert.Equal(type, RewardInventoryTypes.ForInventory(RewardInventoryTypes.For(type)!));

        // Null stands for a known type that has no item; an undefined value throws instead.
        Assert.Null(RewardInventoryTypes.For(RewardType.ProOffer));
        Assert.Equal("No inventory mapping for 7", Assert.Throws<InvalidOperationException>(() => RewardInventoryTypes.For((RewardType)7)).Message);
        var noReward = Assert.Throws<InvalidOperationException>(() => RewardInventoryTypes.ForInventory(typeof(EndlessOfferProgressItem)));
        Assert.Equal("No RewardType for inventory type EndlessOfferProgressItem", noReward.Message);
    }

    [Fact]
    public void A_stored_reward_comes_back_without_its_picture()
    {
        var stored = QuasselJson.Serialize(new RewardItemData(RewardType.Hint, 3) { RewardData = new(RewardType.Hint, null, default, default) });

        Assert.DoesNotContain("RewardData", stored);
        Assert.Equal("  Type: Hint, Count: 3", QuasselJson.Deserialize<RewardItemData>(stored)!.ToString());
    }
}
