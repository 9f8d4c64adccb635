using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Bonus;

/// <summary>The coins on the card, which are the player's already: twice as many perhaps, and then into the counter.</summary>
public sealed class BonusCoinDelivery
{
    const string COIN_SOURCE = "bonus_level_x2";
    const double COUNT_SECONDS = 0.7;

    static readonly ProjectileAnimationModel Flight = new() { InitialMove = 40 };

    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;

    BonusEndGameOfferView _view = null!;
    Tween? _count;

    /// <summary>Coins that no counter has shown yet.</summary>
    int _pending;

    public bool IsRunning { get; private set; }

    public void Begin(BonusEndGameOfferView view, int coins)
    {
        (_view, _pending) = (view, coins);
        Show(coins);
    }

    public void Double()
    {
        var coins = _pending;
        // On the disk before the number begins to rise.
        PersistentData.SaveTogether(() => _rewards.GrantImmediate(Coins(coins), COIN_SOURCE));
        _pending += coins;
        _uiAudio.PlayCoinIncrease();
        _count = Tweens.Number(coins, _pending, COUNT_SECONDS, amount => Show((int)MathF.Round(amount)))
            .With(Eases.OutQuad).InRealTime().TiedTo(_view.Object);
    }

    /// <summary>Lets the coins fly; without a counter on the screen there is nothing to see.</summary>
    public void Start(Action whenLanded)
    {
        if (_pending == 0 || _holders.GetHolderForType(RewardType.Coin) is not { } counter)
        {
            whenLanded();
            return;
        }
        IsRunning = true;
        _count?.Kill(complete: true);
        _uiAudio.PlayRewardWon();
        _holders.PrepareAllCanvasesForDelivery();
        _view.CoinReward.FillDataSimple(Coins(_pending), null, new ProjectiledClaimAnim(null, Flight));
        _view.CoinReward.Claim(0, counter, Land, whenLanded);
    }

    /// <summary>However the card goes, no coin stays behind.</summary>
    public void End()
    {
        _count?.Kill();
        if (IsRunning)
            _holders.RestoreAllCanvasesAfterDelivery();
        IsRunning = false;
        Deliver(_pending);
    }

    void Land(int amount)
    {
        _uiAudio.PlayCoinIncrease();
        Deliver(amount);
    }

    void Deliver(int amount)
    {
        var landed = Math.Min(amount, _pending);
        _pending -= landed;
        if (landed > 0)
            _rewards.Deliver(Coins(landed), landed);
    }

    void Show(int amount) => _view.CoinAmount.SetTextRtl(amount.ToString(CultureInfo.InvariantCulture));

    RewardItemData Coins(int count) => _rewards.CreateRewardItemData(RewardType.Coin, count);
}
