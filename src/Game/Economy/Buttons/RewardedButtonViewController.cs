using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Popups;

namespace Velk.Economy.Buttons;

/// <summary>Gives something a few times: first for nothing, then for a video each. A feature derives it and binds its two interfaces.</summary>
public abstract class RewardedButtonViewController<TView, TModel> : ViewController<TView, TModel>
    where TView : RewardedButtonView where TModel : ViewModel
{
    [Resolve] readonly IRewardedButtonCallbacks _callbacks = null!;
    [Resolve] readonly IRewardedButtonConfig _config = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly IViewSource<RewardedButtonSlotView> _slots = null!;
    [Resolve] readonly VideoNotice _notice = null!;

    /// <summary>What is said when a video would be needed and there is no connection; the usual words if nothing.</summary>
    protected virtual string? NoConnectionMessage => null;

    /// <summary>Lets testers have everything without a video.</summary>
    protected virtual bool skipAdsForTesting => false;

    bool IsFree => _config.GetWatchedCount() < _config.GetFreeRewardCount();

    IRewardedController Video => _config.IsInterstitialIncluded ? Ads.RewardedInter : Ads.RewardedVideo;

    public void SetInteractable(bool interactable)
    {
        if (isOpen)
            view.SetInteractable(interactable);
    }

    protected override void Build(TModel model)
    {
        view.Build(_slots, _config.GetTotalRewardCount(), _config.GetWatchedCount());
        view.Button.ResetAllListeners();
        _clicks.Bind(view.Button, Press);
        view.SetInteractable(true);
        Refresh();
        viewOperator!.OnStartedOpening += () => ConnectionListener.AddPersistentListener(OnConnectionChanged);
        viewOperator.OnStartedClosing += () => ConnectionListener.RemovePersistentListener(OnConnectionChanged);
        viewOperator.OnCompletedClosing += StopWaiting;
    }

    /// <summary>A video begins, or is over: whoever counts the times must not begin anew in between.</summary>
    protected virtual void OnWatching(bool isWatching)
    {
    }

    void Press()
    {
        if (view.IsLoading)
            return;
        _callbacks.OnButtonClick();
        if (IsFree || skipAdsForTesting)
        {
            _callbacks.OnButtonClickWithLoad();
            End(RewardedAttemptResult.Success);
        }
        else if (!ConnectionListener.Reachable)
        {
            _noConnection.Open(new SimplePopupModel(NoConnectionMessage));
        }
        else if (Video.IsReady)
        {
            _callbacks.OnButtonClickWithLoad();
            view.SetInteractable(false);
            Show();
        }
        else
        {
            _callbacks.OnButtonClickBeforeLoad();
            view.SetLoading(true);
            StopWaiting();
            AdCallbacks.AddPersistentRewardedAdLoadListener(OnLoaded);
            if (_config.IsInterstitialIncluded)
                AdCallbacks.AddPersistentRewardedInterAdLoadListener(OnLoaded);
        }
    }

    void OnLoaded(float ecpm)
    {
        StopWaiting();
        view.SetLoading(false);
        Show();
    }

    void StopWaiting()
    {
        AdCallbacks.RemovePersistentRewardedAdLoadListener(OnLoaded);
        AdCallbacks.RemovePersistentRewardedInterAdLoadListener(OnLoaded);
    }

    void Show()
    {
        OnWatching(true);
        Video.Show(_config.GetScreenName(), _config.GetWatchedCount().ToString(CultureInfo.InvariantCulture), result =>
        {
            End(result);
            OnWatching(false);
        });
    }

    void End(RewardedAttemptResult result)
    {
        if (!isOpen)
            return;
        view.SetInteractable(true);
        _notice.Explain(result);
        _callbacks.OnRewardedVideoAttempt(result == RewardedAttemptResult.Success);
        Refresh();
    }

    void OnConnectionChanged(bool isReachable) => Refresh();

    // A button that no longer shows that it waits must not surprise anybody with a video.
    void Refresh()
    {
        StopWaiting();
        view.EmptySlots(_config.GetWatchedCount());
        view.SetLoading(false);
        view.ShowRewardedIcon(!IsFree && _config.GetFreeRewardCount() != _config.GetTotalRewardCount());
    }
}
