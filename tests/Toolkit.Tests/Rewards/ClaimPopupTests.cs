/*
 * Plays reward popups from opening to closing and checks that what they show reaches the player in
 * full, also when a popup is torn away or cannot open. Fill grants the rewards to the immediate
 * inventory first; the popup then reports parts through OnChunkDelivered, which moves them on to
 * the final inventory. The callbacks write into _told, so the tests can compare the order of
 * events as well as the amounts. The player starts with 250 coins.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Xunit;

namespace Velk.Tests.Toolkit.Rewards;

public sealed class ClaimPopupTests
{
    /// <summary>
    /// Filled by the callbacks from Fill. xUnit makes a new instance for each test, so it starts
    /// empty.
    /// </summary>
    readonly List<string> _told = [];

    [Fact]
    public void Collected_rewards_fly_to_their_counter_in_parts_that_add_up()
    {
        using var run = new ToolkitRun();
        var final = run.Get<FinalInventory>();
        var holders = run.Get<RewardHolderManager>();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var counter = new SceneObject("Counter", canvas.Object);
        holders.AssignHolder(RewardType.Coin, new SceneObject("Icon", counter).Transform, counter);
        run.Get<RewardsController>().OpenRewardsPopup(Card(run, "popup", new(RewardType.Coin, 10), new(RewardType.Hint, 1)));
        run.Host.Run(0.8);
        // This tap comes while the popup is still arriving and collects nothing: afterwards only
        // "popup stands" has been told. The second tap collects.
        Tap();
        run.Host.Run(1.5);
        Assert.Equal(["popup stands"], _told);
        Assert.Equal((DrawingOrders.RaisedCounter, true), (counter.Get<Canvas>()!.Order, counter.Get<Canvas>()!.HasOwnOrder));

        Tap();
        run.Host.Run(4);

        // Ten coins fly in eight parts: 10 / 8 is 1 with 2 left over, so the first two parts carry
        // 2. The slice cuts off "Coin ".
        Assert.Equal(["2", "2", "1", "1", "1", "1", "1", "1"], _told.Where(line => line.StartsWith("Coin")).Select(line => line[5..]));
        Assert.Equal("popup closed", _told[^1]);
        Assert.Equal((260, 1), (final.Get<CoinInventoryItem>(), final.Get<HintInventoryItem>()));
        Assert.False(counter.Get<Canvas>()!.HasOwnOrder);
        Assert.Null(Scenes.Find<RewardPopupView>());
    }

    [Fact]
    public void A_popup_that_is_torn_away_gives_all_it_showed_and_makes_room_for_the_next()
    {
        using var run = new ToolkitRun();
        var rewards = run.Get<RewardsController>();
        rewards.OpenRewardsPopup(Card(run, "first", new(RewardType.Coin, 10), new(RewardType.Hint, 3)));
        run.Host.Run(2);
        Tap();
        run.Host.Run(0.1);
        // Coins and hint are still on their way 0.1 seconds after the tap. Destroying the view
        // must deliver the whole rest and report the closing, or the next popup would find the
        // place taken.
        Scenes.Find<RewardPopupView>()!.Object.DestroyNow();
        rewards.OpenGiftPopup(Fill(new GiftClaimPopupModel(), run, "second", new RewardItemData(RewardType.Coin, 5)));
        run.Host.Run(2);
        Tap();
        run.Host.Run(1);

        Assert.Equal(["first stands", "Coin 10", "Hint 3", "first closed", "second stands", "Coin 5", "second closed"], _told);
        Assert.Equal(265, run.Get<FinalInventory>().Get<CoinInventoryItem>());
    }

    [Fact]
    public void While_one_popup_is_open_the_rewards_of_another_arrive_unseen()
    {
        using var run = new ToolkitRun();
        var rewards = run.Get<RewardsController>();
        rewards.OpenRewardsPopup(Card(run, "seen", new RewardItemData(RewardType.Hint, 1)));
        rewards.OpenRewardsPopup(Card(run, "unseen", new RewardItemData(RewardType.Coin, 30)));

        // The host has not run a frame, so the second popup's coins were delivered within the open
        // call itself. Its claim callback is skipped, but its closing is still told.
        Assert.Equal(["Coin 30", "unseen closed"], _told);
        Assert.Equal(280, run.Get<FinalInventory>().Get<CoinInventoryItem>());
    }

    [Fact]
    public void The_back_key_collects_the_rewards_before_it_closes_what_lies_below()
    {
        using var run = new ToolkitRun();
        run.Get<RewardsController>().OpenRewardsPopup(Card(run, "popup", new RewardItemData(RewardType.Hint, 1)));
        run.Host.Run(2);
        // True means the key was used up, so the caller must not close anything else with it.
        Assert.True(run.Get<PopupStack>().CloseTopIfDismissible());
        run.Host.Run(4);
        Assert.Equal("popup closed", _told[^1]);
    }

    static void Tap() => Scenes.Find<BaseRewardPopupView>()!.ClaimButton.OnSubmit();

    RewardClaimPopupModel Card(ToolkitRun run, string name, params RewardItemData[] items) => Fill(new RewardClaimPopupModel(), run, name, items);

    TModel Fill<TModel>(TModel model, ToolkitRun run, string name, params RewardItemData[] items) where TModel : BaseClaimPopupModel
    {
        var rewards = run.Get<RewardsController>();
        // Deliver can only move what was granted before, so without this step the final inventory
        // would stay as it was.
        foreach (var item in items)
            rewards.GrantImmediate(item, "test");
        // The copy keeps the model's own type, so one method serves both reward and gift popups.
        return model with
        {
            RewardItems = items,
            OnClaim = () => _told.Add($"{name} stands"),
            OnChunkDelivered = (item, amount) =>
            {
                rewards.Deliver(item, amount);
                _told.Add($"{item.Reward} {amount}");
            },
            OnClose = () => _told.Add($"{name} closed"),
        };
    }
}
