extern alias CommonEvents;

using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Texts;
using Velk.LevelEnd;

namespace Velk.Modes.Bonus;

/// <summary>The end of a bonus round: a video for more time or for twice the coins, and always the way on.</summary>
public sealed class BonusEndGameOfferViewController : BasePopupController<BonusEndGameOfferView, BonusEndGameOfferModel>
{
    const string ADD_TIME_REASON = "bonus_level_time";
    const string COLLECT_X2_REASON = "bonus_level_x2";

    [Resolve] readonly BonusCoinDelivery _coins = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly BackgroundProvider _places = null!;
    [Resolve] readonly BoardEndGameAnimationController _celebration = null!;
    [Resolve(false)] readonly VideoNotice? _notice;

    BonusEndGameOfferModel _model = null!;
    Action? _continuation;
    bool _isWatching;
    bool _isWaitingForAd;

    protected override string ScreenName => "bonus_ego";

    protected override string[] LayoutIgnoredItems => IsCongrats ? [LayoutKeys.Currency] : [];

    protected override bool hasSafeArea => true;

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
        _isWatching = false;
        _coins.Begin(view, model.CoinsEarned);
        viewOperator!.OnCompletedClosing += Leave;
        viewOperator.WhileOpening += _celebration.HideGlows;
        viewOperator.WhileClosing += _celebration.HideGlows;
        view.Card.CloseButton.ButtonClickEvent += GoOn;
        view.ContinueButton.ButtonClickEvent += GoOn;
        view.RewardedButton.ButtonClickEvent += WatchVideo;

        if (_places.GetCurrent() is { } scenery)
            view.Card.ShowPlace(scenery);
        view.Card.Height = IsCongrats ? BonusEndGameOfferTemplate.CongratsHeight : BonusEndGameOfferTemplate.TimeOutHeight;
        view.Card.CloseButton.Object.Active = view.TimeOut.Active = !IsCongrats;
        view.Congrats.Active = IsCongrats;
        view.ContinueButton.Get<Caption>()!.Label.SetLocalized("ContinueText");
        view.Title.SetLocalized(IsCongrats ? "CongratsText" : "AddTimeHeader");
        view.Description.SetTextRtl(Localization.GetText("BonusWordsLeftText").Fill(model.WordsLeft));
        view.RewardedButton.Get<Caption>()!.Label.SetTextRtl(IsCongrats
            ? Localization.GetText("CollectX2ButtonText")
            : Localization.GetText("AddTimeButtonText").Fill($"+{model.ExtraSeconds}"));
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
        if (TakeClick())
            _coins.Start(Close);
    }

    void WatchVideo()
    {
        if (!TakeClick())
            return;
        if (!Ads.RewardedInter.IsReady)
        {
            if (!ConnectionListener.Reachable)
                _notice?.Explain(RewardedAttemptResult.NoConnection);
            return;
        }
        _isWatching = true;
        view.RewardedButton.Interactable = false;
        Ads.RewardedInter.Show(CommonEvents::ScreenName.GameOver, IsCongrats ? COLLECT_X2_REASON : ADD_TIME_REASON, EndVideo);
    }

    void EndVideo(RewardedAttemptResult result)
    {
        if (!isOpen)
            return;
        _isWatching = false;
        view.RewardedButton.Interactable = true;
        if (result != RewardedAttemptResult.Success)
        {
            RefreshAd();
            _notice?.Explain(result);
            return;
        }
        if (IsCongrats)
        {
            view.RewardedButton.Object.Active = false;
            _coins.Double();
            return;
        }
        _continuation = _model.OnExtraTime;
        Close();
    }

    void Leave()
    {
        Clear();
        var continuation = _continuation;
        _continuation = null;
        continuation?.Invoke();
    }

    void Clear()
    {
        StopWaitingForAd();
        _coins.End();
    }

    bool TakeClick()
    {
        if (_isWatching || _coins.IsRunning)
            return false;
        _clicks.Play();
        return true;
    }
}
