/*
 * Checks the bookkeeping behind claims, where a reward must arrive completely and only once.
 * RewardsController grants into the immediate inventory and delivers from there to the final one,
 * while GrantLedger remembers which gifts were given. ClaimCompletionGuard and RewardClaimStream
 * are tried alone with plain callbacks; they make sure that parts add up and that an end is told a
 * single time.
 */
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Xunit;

namespace Velk.Tests.Toolkit.Rewards;

public sealed class ClaimTests
{
    [Fact]
    public void A_gift_and_its_mark_reach_the_disk_in_one_write_and_it_is_given_once()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        var copy = Path.Combine(folder, "killed");
        RewardItemData[] gift = [new(RewardType.Coin, 40), new(RewardType.Hint, 1)];
        using (var run = new ToolkitRun(folder))
        {
            var rewards = run.Get<RewardsController>();
            // Somebody who hears of the coins may want to save at once; half a gift must not be on the disk even then.
            run.Get<ImmediateInventory>().AddListener<CoinInventoryItem>((_, _) =>
            {
                // Saving in the middle of the grant forces the worst moment: the coins are in, the
                // hint is not. The mark must not be in the file yet, or a program killed here
                // would lose the rest of the gift.
                Preferences.Save();
                Assert.DoesNotContain("club", File.ReadAllText(Path.Combine(folder, "preferences")));
            });
            Assert.True(rewards.GrantOnce("club", "2026-06-15", gift, "daily"));
            Assert.False(rewards.GrantOnce("club", "2026-06-15", gift, "daily"));

            // What a program that is killed now leaves behind.
            Directory.CreateDirectory(copy);
            // Copied before the first run is closed, so the copy holds only what the grant itself
            // has written and nothing that closing might add.
            File.Copy(Path.Combine(folder, "preferences"), Path.Combine(copy, "preferences"));
        }

        using (var run = new ToolkitRun(copy))
        {
            Assert.False(run.Get<RewardsController>().GrantOnce("club", "2026-06-15", gift, "daily"));
            // 250 coins at the start plus 40 from the gift: the refused repeats added nothing, and
            // the gift has reached the final inventory after the restart.
            Assert.Equal((290, 1), (run.Get<FinalInventory>().Get<CoinInventoryItem>(), run.Get<FinalInventory>().Get<HintInventoryItem>()));
            Assert.True(run.Get<RewardsController>().GrantOnce("club", "2026-06-16", gift, "daily"));

            // A tester begins anew.
            run.Get<GrantLedger>().Forget("club", "2026-06-15");
            Assert.True(run.Get<RewardsController>().GrantOnce("club", "2026-06-15", gift, "daily"));
            // Forgetting one mark leaves the others of the same name in force.
            Assert.False(run.Get<RewardsController>().GrantOnce("club", "2026-06-16", gift, "daily"));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_delivery_moves_no_more_than_was_granted()
    {
        using var run = new ToolkitRun();
        var (rewards, immediate, final) = (run.Get<RewardsController>(), run.Get<ImmediateInventory>(), run.Get<FinalInventory>());
        var coins = new RewardItemData(RewardType.Coin, 100);
        rewards.GrantImmediate(coins, "test");

        // Two popups show the same coins.
        rewards.Deliver(coins, 60);
        // Of the 100 granted only 40 are left after the first delivery, so 40 are moved although
        // 100 are asked for. The total is 250 + 100 = 350.
        rewards.Deliver(coins, 100);

        Assert.Equal((0, 350), (immediate.Get<CoinInventoryItem>(), final.Get<CoinInventoryItem>()));
    }

    [Theory]
    [InlineData(RewardType.Coin, 0)]
    [InlineData(RewardType.Coin, -5)]
    [InlineData(RewardType.None, 5)]
    [InlineData(RewardType.ProOffer, 1)]
    public void What_cannot_be_counted_is_not_granted(RewardType type, int count)
    {
        using var run = new ToolkitRun();
        // Null tells the caller that nothing was granted.
        Assert.Null(run.Get<RewardsController>().GrantImmediate(new(type, count), "test"));
    }

    [Fact]
    public void However_a_claim_ends_its_parts_add_up_and_its_end_is_told_once()
    {
        var told = new List<string>();
        var guard = new ClaimCompletionGuard();
        guard.Begin(10, chunk => told.Add($"first {chunk}"), () => told.Add("first done"));
        guard.ReportChunk(3);
        // Beginning anew while the first claim is open finishes that one first: 3 of 10 were
        // reported, so the remaining 7 and its end are told before the second starts.
        guard.Begin(5, chunk => told.Add($"second {chunk}"), () => told.Add("second done"));
        guard.ForceComplete();
        // The second claim has ended by now, so this part and the Complete after it must change
        // nothing.
        guard.ReportChunk(1);
        guard.Complete();

        Assert.Equal(["first 3", "first 7", "first done", "second 5", "second done"], told);
    }

    [Fact]
    public void The_end_of_several_rewards_is_told_once()
    {
        var ends = 0;
        var stream = new RewardClaimStream();
        // With no rewards to wait for, the end comes at once; otherwise a caller would wait
        // forever.
        stream.Begin(0, () => ends++);
        Assert.Equal(1, ends);
        stream.Begin(2, () => ends++);
        stream.ReportItemComplete();
        Assert.Equal(1, ends);
        stream.ReportItemComplete();
        // One report more than the two announced, which must not tell the end again.
        stream.ReportItemComplete();
        Assert.Equal(2, ends);
    }
}
