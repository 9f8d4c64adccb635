extern alias CommonEvents;

using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Bonus;

/// <summary>The end of a bonus round: a video for more time or for twice the coins, and always the way on.</summary>
public sealed class BonusEndGameOfferViewController : BasePopupController<BonusEndGameOfferView, BonusEndGameOfferModel>
{
    const string COIN_SOURCE = "bonus_level_x2";
    const string ADD_TIME_REASON = "bonus_level_time";
    const string COLLECT_X2_REASON = "bonus_level_x2";
    const double COUNT_SECONDS = 0.7;

    static readonly ProjectileAnimationModel Flight = new() { InitialMove = 40 };

    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly BackgroundProvider _places = null!;
    [Resolve(false)] readonly NoConnectionPopupController? _noConnection;

    BonusEndGameOfferModel _model = null!;
    Action? _continuation;
    Tween? _count;

    /// <summary>Coins that are the player's but not in the counter yet.</summary>
    int _pendingCoins;

    bool _isBusy;
    bool _isWaitingForAd;
    bool _isDelivering;

    protected override string ScreenName => "bonus_ego";

    protected override string[] LayoutIgnoredItems => IsCongrats ? [LayoutKeys.Currency] : [];

    protected override bool hasSafeArea => true;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    bool IsCongrats => _model.Variant == BonusEndGameOfferVariant.Congrats;

    public override void Dismiss()
    {
        Clear();
        base.Dismiss();
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() => new() { ["variant"] = IsCongrats ? "congrats" : "time_out" };

    protected override void BuildContent(BonusEndGameOfferModel model)
    {
        _model = model;
        _continuation = model.OnContinue;
        _pendingCoins = IsCongrats ? Math.Max(0, model.CoinsEarned) : 0;
        _isBusy = _isDelivering = false;
        viewOperator!.OnCompletedClosing += Leave;
        view.Card.CloseButton.ButtonClickEvent += GoOn;
        view.ContinueButton.ButtonClickEvent += GoOn;
        view.RewardedButton.ButtonClickEvent += WatchVideo;

        if (_places.GetCurrent() is { } scenery)
            view.Card.ShowPlace(scenery);
        view.Card.Height = IsCongrats ? BonusEndGameOfferTemplate.CongratsHeight : BonusEndGameOfferTemplate.TimeOutHeight;
        view.Card.CloseButton.Object.Active = view.TimeOut.Active = !IsCongrats;
        view.Congrats.Active = IsCongrats;
        view.ContinueButton.Get<Caption>()!.Label.SetLocalized("ContinueText");
        view.Card.Title.Label.SetLocalized(IsCongrats ? "CongratsText" : "AddTimeHeader");
        if (IsCongrats)
            ShowCoins(model.CoinsEarned);
        view.Description.SetTextRtl(Fill("BonusWordsLeftText", Number(model.WordsLeft)));
        view.RewardedButton.Get<Caption>()!.Label.SetTextRtl(IsCongrats
            ? Localization.GetText("CollectX2ButtonText")
            : Fill("AddTimeButtonText", "+" + Number(model.ExtraSeconds)));
        RefreshAd();
    }

    void RefreshAd()
    {
        var isReady = Ads.RewardedInter.IsReady;
        view.SetAdLoading(!isReady);
        if (isReady)
        {
            StopWaitingForAd();
        }
        else if (!_isWaitingForAd)
        {
            _isWaitingForAd = true;
            AdCallbacks.AddPersistentRewardedInterAdLoadListener(ShowAdLoaded);
        }
    }

    void ShowAdLoaded(float revenue)
    {
        StopWaitingForAd();
        if (isOpen)
            view.SetAdLoading(false);
    }

    void StopWaitingForAd()
    {
        if (_isWaitingForAd)
            AdCallbacks.RemovePersistentRewardedInterAdLoadListener(ShowAdLoaded);
        _isWaitingForAd = false;
    }

    void GoOn()
    {
        if (!TakeClick())
            return;
        if (_pendingCoins > 0)
            DeliverThenClose();
        else
            Close();
    }

    void WatchVideo()
    {
        if (!TakeClick())
            return;
        if (!Ads.RewardedInter.IsReady)
        {
            if (!ConnectionListener.Reachable)
                _noConnection?.Open(new SimplePopupModel());
            return;
        }
        _isBusy = true;
        view.RewardedButton.Interactable = false;
        Ads.RewardedInter.Show(CommonEvents::ScreenName.GameOver, IsCongrats ? COLLECT_X2_REASON : ADD_TIME_REASON, EndVideo);
    }

    void EndVideo(RewardedAttemptResult result)
    {
        if (!isOpen)
            return;
        _isBusy = false;
        view.RewardedButton.Interactable = true;
        if (result != RewardedAttemptResult.Success)
        {
            RefreshAd();
            return;
        }
        if (IsCongrats)
        {
            CollectDouble();
            return;
        }
        _continuation = _model.OnExtraTime;
        Close();
    }

    void CollectDouble()
    {
        var coins = _model.CoinsEarned;
        _rewards.GrantImmediate(_rewards.CreateRewardItemData(RewardType.Coin, coins), COIN_SOURCE);
        _pendingCoins += coins;
        view.RewardedButton.Object.Active = false;
        _uiAudio.PlayCoinIncrease();
        _count = Tweens.Number(coins, 2 * coins, COUNT_SECONDS, amount => ShowCoins((int)MathF.Round(amount)))
            .With(Eases.OutQuad).InRealTime().TiedTo(view.Object);
    }

    void DeliverThenClose()
    {
        if (_holders.GetHolderForType(RewardType.Coin) is not { } counter)
        {
            Close();
            return;
        }
        _isDelivering = true;
        _count?.Kill(complete: true);
        _uiAudio.PlayRewardWon();
        _holders.PrepareAllCanvasesForDelivery();
        view.CoinReward.FillDataSimple(
            _rewards.CreateRewardItemData(RewardType.Coin, _pendingCoins), null, new ProjectiledClaimAnim(null, Flight));
        view.CoinReward.Claim(0, counter, Land, Close);
    }

    void Land(int amount)
    {
        _uiAudio.PlayCoinIncrease();
        Deliver(amount);
    }

    void Deliver(int amount)
    {
        var landed = Math.Min(amount, _pendingCoins);
        _pendingCoins -= landed;
        if (landed > 0)
            _rewards.Deliver(_rewards.CreateRewardItemData(RewardType.Coin, landed), landed);
    }

    void Leave()
    {
        Clear();
        var continuation = _continuation;
        _continuation = null;
        continuation?.Invoke();
    }

    /// <summary>However the popup ends, no coin stays behind.</summary>
    void Clear()
    {
        _count?.Kill();
        StopWaitingForAd();
        if (_isDelivering)
            _holders.RestoreAllCanvasesAfterDelivery();
        _isDelivering = false;
        Deliver(_pendingCoins);
    }

    bool TakeClick()
    {
        if (_isBusy || _isDelivering)
            return false;
        _clicks.Play();
        return true;
    }

    void ShowCoins(int amount) => view.CoinAmount.Text = Number(amount);

    static string Fill(string key, string value) => Localization.GetText(key).Replace("%@", value, StringComparison.Ordinal);

    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
