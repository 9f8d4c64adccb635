using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;

namespace Tervin.Trellan.Rewards;

/// <summary>
/// The way in which every feature gives something. A reward is the player's as soon as it is granted; the counters on the screen
/// show it when it has been delivered, piece by piece, while it lands there.
/// </summary>
public class RewardsController
{
    const string SilentSource = "SilentGrant";

    [Resolve] readonly RewardsData _rewardsData = null!;
    [Resolve] readonly ImmediateInventory _immediateInventory = null!;
    [Resolve] readonly FinalInventory _finalInventory = null!;
    [Resolve] readonly GrantLedger _ledger = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly RewardPopupViewController _rewardPopup = null!;
    [Resolve] readonly GiftPopupViewController _giftPopup = null!;

    bool _isShowing;

    public RewardItemData CreateRewardItemData(RewardType rewardType, int count) =>
        new(rewardType, count) { RewardData = _rewardsData.GetRewardData(rewardType) };

    /// <summary>The rewards that settings name, such as "rocket:3|coin:40", ready to be given and shown.</summary>
    public List<RewardItemData> CreateRewards(string? rewards) =>
        RewardStringParser.Parse(rewards).ConvertAll(reward => CreateRewardItemData(reward.Type, reward.Count));

    /// <summary>
    /// Gives rewards that can be had once: the gift of a day, the goods of a transaction. They and the mark that they were taken
    /// are on the disk together when this returns. Where it says no they were given before, and nothing is given now.
    /// </summary>
    /// <param name="book">Who gives; each feature has its own marks.</param>
    /// <param name="id">What is given, in a way that never comes again, such as its day.</param>
    /// <param name="items">The rewards.</param>
    /// <param name="source">Where they come from, for the reports.</param>
    /// <param name="mark">Lets the giver note it in its own records, in the same write; also when they were given before.</param>
    public bool GrantOnce(string book, string id, IEnumerable<RewardItemData> items, string source, Action? mark = null)
    {
        var isNew = false;
        PersistentData.SaveTogether(() =>
        {
            isNew = _ledger.Once(book, id, () =>
            {
                foreach (var item in items)
                    GrantImmediate(item, source);
            });
            mark?.Invoke();
        });
        return isNew;
    }

    /// <summary>The same for what nobody sees arrive: a gift that still waited when its event ended.</summary>
    public void GrantOnceUnseen(string book, string id, IReadOnlyList<RewardItemData> items, string source, Action? mark = null)
    {
        if (!GrantOnce(book, id, items, source, mark))
            return;
        foreach (var item in items)
            Deliver(item, item.Count);
    }

    /// <summary>Makes a reward the player's. Says what kind of item it is; none when there is nothing to count.</summary>
    public virtual Type? GrantImmediate(RewardItemData? item, string source)
    {
        if (item is not { Count: > 0, Reward: not RewardType.None } || RewardInventoryTypes.For(item.Reward) is not { } type)
            return null;
        _immediateInventory.Add(type, item.Count, source);
        return type;
    }

    /// <summary>Gives a reward that nobody sees arrive.</summary>
    public void GrantSilent(RewardItemData item)
    {
        if (GrantImmediate(item, SilentSource) != null)
            Deliver(item, item.Count);
    }

    /// <summary>A part of a granted reward has landed: the counters show it from now on.</summary>
    public void Deliver(RewardItemData item, int amount)
    {
        if (RewardInventoryTypes.For(item.Reward) is not { } type)
            return;
        // Another delivery may have taken it along; what is not there must not arrive.
        var held = Math.Min(amount, _immediateInventory.Get(type));
        if (held > 0)
            _immediateInventory.Transfer(type, held).To(_finalInventory);
    }

    /// <summary>Shows granted rewards on a card, where the player collects them.</summary>
    public void OpenRewardsPopup(RewardClaimPopupModel model)
    {
        if (TryBegin(model) is { } delivery)
            _rewardPopup.OpenClaimPopup(model with { OnChunkDelivered = delivery.Land, OnClose = delivery.End });
    }

    /// <summary>Shows granted rewards jumping out of a gift box.</summary>
    public void OpenGiftPopup(GiftClaimPopupModel model)
    {
        if (TryBegin(model) is { } delivery)
            _giftPopup.OpenClaimPopup(model with { OnChunkDelivered = delivery.Land, OnClose = delivery.End });
        else
            model.GiftBoxBase?.Object.Destroy();
    }

    /// <summary>One popup at a time: while another one is open, the rewards arrive without a show.</summary>
    ClaimDelivery? TryBegin(BaseClaimPopupModel model)
    {
        if (_isShowing)
        {
            new ClaimDelivery(model, whenOver: null).End();
            return null;
        }
        _isShowing = true;
        _holders.PrepareAllCanvasesForDelivery();
        return new ClaimDelivery(model, () =>
        {
            _holders.RestoreAllCanvasesAfterDelivery();
            _isShowing = false;
        });
    }
}
