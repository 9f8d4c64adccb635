using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Rewards;
using Velk.Economy.Offers;

namespace Velk.FortuneWheel;

/// <summary>
/// Gives what is won. The prize is the player's from the moment when the wheel begins to turn; turn, flight and gift box only show it,
/// and what they could not show arrives all the same.
/// </summary>
public sealed class RewardDeliveryController : IDismissible
{
    const string Book = "wheel";
    const string ConsumableSource = "fortune_wheel";

    /// <summary>In place of an invitation to the club that a player has no use for.</summary>
    static readonly ItemData OfferReplacement = new(ItemType.Hint, 1);

    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly Controller _controller = null!;
    [Resolve] readonly LayoutController _layout = null!;
    [Resolve] readonly Standard.IState _state = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve(false)] readonly IClub? _club;

    /// <summary>What is won and has not been shown.</summary>
    List<RewardItemData> _prize = [];
    bool _invites;

    string Screen => "wheel_" + _controller.CurrentType.ToString().ToLowerInvariant();

    public static bool IsConsumable(ItemType type) => TypeOf(type) is not (RewardType.None or RewardType.ProOffer);

    /// <summary>The scene ends in the middle of a spin.</summary>
    public void Dismiss() => TakePrize().ForEach(item => _rewards.Deliver(item, item.Count));

    /// <summary>Gives the prize of a spin and uses up the spin, in one write.</summary>
    /// <param name="rewards">What lies on the slice, then what is in its box.</param>
    /// <param name="complete">Notes that the spin is used up.</param>
    public void Grant(IReadOnlyList<ItemData> rewards, Action complete)
    {
        var isBox = rewards[0].Type == ItemType.GiftBox;
        var items = isBox ? rewards.Skip(1).Select(Replace) : rewards.Take(1).Where(static item => IsConsumable(item.Type));
        _prize = [.. items.Where(static item => TypeOf(item.Type) != RewardType.None).Select(item => _rewards.CreateRewardItemData(TypeOf(item.Type), item.Amount))];
        _invites = _prize.Exists(static item => item.Reward == RewardType.ProOffer);
        PersistentData.SaveTogether(() =>
        {
            complete();
            _rewards.GrantOnce(Book, Guid.NewGuid().ToString("N"), _prize, isBox ? GetSource(0) : ConsumableSource);
        });
    }

    /// <summary>Lets things fly from their slice to the counter.</summary>
    public void DeliverConsumable(int sliceIndex, Action callback)
    {
        if (TakePrize() is not [var item])
        {
            callback();
            return;
        }
        if (item.Reward == RewardType.Coin)
            _audio.PlayCoinRewardShow();
        this.SendEvent(new DeliverSliceRewardCommand
        {
            SliceIndex = sliceIndex,
            ItemData = item,
            HolderData = _holders.GetHolderForType(item.Reward),
            OnChunkDelivered = amount =>
            {
                _audio.PlayCoinIncrease();
                _rewards.Deliver(item, amount);
            },
            OnCompleted = callback,
        });
    }

    /// <summary>Opens the gift box on a slice.</summary>
    public void DeliverGiftBoxContents(int sliceIndex, Action callback)
    {
        Report("gift", 0);
        var items = TakePrize();
        this.SendEvent(new DeliverGiftBoxRewardEvent
        {
            SliceIndex = sliceIndex,
            Callback = box =>
            {
                _layout.ShowButton(false);
                // A popup that cannot open delivers by itself, and calls back too.
                _rewards.OpenGiftPopup(new GiftClaimPopupModel
                {
                    HeaderText = Localization.GetText("CongratsText"),
                    RewardItems = items,
                    GiftBoxBase = box,
                    OnChunkDelivered = _rewards.Deliver,
                    OnClose = GoOn,
                });
            },
        });

        void GoOn()
        {
            _layout.ShowButton(true);
            callback();
            if (_invites)
                Invite();
        }
    }

    public void DeliverProTrialOfferReward(Action callback)
    {
        Report("prosuboffer", 0);
        Invite();
        callback();
    }

    public void DeliverGoldenWheel() => Report("goldenwheel", 1);

    public void DeliverLightning() => Report("lightning", 0);

    public void DeliverUnknownItem(ItemType itemType) => Analytics.LogException(new UnknownFWRewardException(
        $"Attempted to deliver unknown item from Fortune Wheel. Item: {itemType} Mode: {Screen}, Source: {GetSource(0)}"));

    List<RewardItemData> TakePrize()
    {
        var prize = _prize;
        _prize = [];
        return prize;
    }

    ItemData Replace(ItemData item) =>
        item.Type != ItemType.ProSubOffer || _club is { HasFreeTrial: true } && !UserData.HasPro() ? item : OfferReplacement;

    void Invite() => _club?.Open();

    void Report(string currency, int additionalIndex) =>
        Analytics.LogGameCurrencyChangeEvent(Screen, currency, 0, GetSource(additionalIndex));

    /// <summary>Which spin it was, for the reports; golden landings do not count.</summary>
    string GetSource(int additionalIndex)
    {
        if (_controller.CurrentType == Type.Golden)
            return "golden_wheel";
        var spin = additionalIndex + _state.GetShownRoundIndex() - 1;
        return spin < _state.GetFreeSpinCount() ? "daily_spin" : spin.ToString(CultureInfo.InvariantCulture) + ".spin";
    }

    static RewardType TypeOf(ItemType type) => type switch
    {
        ItemType.Coin => RewardType.Coin,
        ItemType.Hint => RewardType.Hint,
        ItemType.Magnet => RewardType.Magnet,
        ItemType.Firework => RewardType.Fireworks,
        ItemType.ProSubOffer => RewardType.ProOffer,
        _ => RewardType.None,
    };
}

/// <summary>The wheel has landed on something that nobody can deliver.</summary>
public sealed class UnknownFWRewardException(string message) : Exception(message);
