/*
 * Runs the popup of the train from the press on a wagon to the moment the next one stands in
 * front. Pay sends a press to Buy, Watch or Take; what was granted goes to Present, which flies it
 * to the counters, then Slide moves the train and Rest accepts presses again. Two flags steer
 * this: _isAnimating covers the way from Present to Rest, and _isAsking the wait for a payment or
 * a video. Answers can come after the popup has closed or the period has changed, so the callbacks
 * check both before they touch the view.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Curves;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Rewards;
using Velk.Economy.Shop;

namespace Velk.Economy.Offers.Endless;

/// <summary>Lets the player open wagon after wagon. Whatever is taken is theirs at once; the movements only show it.</summary>
public sealed class EndlessOfferViewController : BasePopupController<EndlessOfferView>, IInitializable
{
    const double SlideTime = 0.55;
    /// <summary>
    /// The wagon at index i sets off after 0.1 * (i + 1) seconds. With six wagons the last starts
    /// at 0.6 and arrives at 1.15.
    /// </summary>
    const double SlideStagger = 0.1;
    const double MeterTime = 0.4;
    const string NoConnection = "NoConnectionPopupText";

    /// <summary>
    /// The index is the place in EndlessOfferView.Holders, with the front wagon at 0. The list is
    /// empty while no popup is shown, which ShowTime, LeaveIfOver and ShowLate check before they
    /// look at the front.
    /// </summary>
    readonly List<EndlessOfferWagon> _wagons = [];
    readonly RewardClaimStream _claim = new();

    [Resolve] readonly EndlessOfferController _offer = null!;
    [Resolve] readonly ObjectPool<EndlessOfferWagon> _pool = null!;
    [Resolve] readonly EndlessOfferGift _gift = null!;
    [Resolve] readonly EndlessOfferPurchases _purchases = null!;
    [Resolve] readonly PurchaseNotice _notice = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>A wagon was opened, and the train has not come to rest again.</summary>
    bool _isAnimating;

    /// <summary>Whoever presses the next wagon meanwhile need not press it again, if it is free: a second click asks for no money.</summary>
    bool _isNextPressed;

    /// <summary>The player has been asked for money, or for the time of a video, and has not answered yet.</summary>
    bool _isAsking;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "EndlessOffer";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool DismissibleByBackInput => CanLeave;

    /// <summary>
    /// The close button, the back input and LeaveIfOver go by this. The button has to be refreshed
    /// when _isAnimating changes. Waiting for an answer does not count, so the player may leave
    /// while a payment is still open.
    /// </summary>
    bool CanLeave => !_isAnimating && !_gift.IsOpening;

    /// <summary>
    /// Needs at least one wagon, so callers first make sure that the popup is open or the list is
    /// filled.
    /// </summary>
    bool IsOver => _wagons[0].Step.PeriodKey != _offer.PeriodKey;

    public void Initialize()
    {
        this.FollowEvent<EndlessOfferOpenCommand>(Open);
        this.FollowTimer<EndlessOfferUpdateTimer>(ShowTime);
        this.FollowEvent<EndlessOfferStateRefreshEvent>(LeaveIfOver);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<EndlessOfferOpenCommand>(Open);
        this.UnfollowTimer<EndlessOfferUpdateTimer>(ShowTime);
        this.UnfollowEvent<EndlessOfferStateRefreshEvent>(LeaveIfOver);
        // Without a listener EndlessOfferPurchases delivers late loads itself.
        _purchases.PaidLate = null;
    }

    protected override void Build()
    {
        // A popup that closed in the middle of a movement or a question leaves its flags set, and
        // they would block the next one.
        _isAnimating = _isNextPressed = _isAsking = false;
        _clicks.Bind(view.CloseButton, Close);
        view.CloseButton.SetInteractableChecker(() => CanLeave);
        // Count is read before AddWagon adds to the list, so it is the place of the new wagon: 0
        // for the front one, the only one that starts unlocked.
        foreach (var step in _offer.GetVisibleSteps())
            AddWagon(step, EndlessOfferView.Holders[_wagons.Count], isUnlocked: _wagons.Count == 0);
        ShowTime();
        _gift.Attach(view);
        _purchases.PaidLate = ShowLate;

        var icon = view.MeterIcon;
        // While the popup is shown, rewards of the type EndlessOffer fly to the icon of the meter;
        // the holder is removed again after closing.
        viewOperator!.OnStartedOpening += () => _holders.AssignHolder(RewardType.EndlessOffer, icon, icon.Object);
        viewOperator.OnStartedOpening += view.PlayLights;
        viewOperator.OnCompletedOpening += _gift.OpenIfFull;
        // It may have waited for its turn.
        viewOperator.OnCompletedOpening += LeaveIfOver;
        viewOperator.OnCompletedClosing += () =>
        {
            _purchases.PaidLate = null;
            _holders.RemoveHolder(RewardType.EndlessOffer, icon);
            _wagons.ForEach(_pool.Despawn);
            _wagons.Clear();
        };
    }

    void Open() => Open(forceOpen: false, queuePriority: 1);

    // The next train has a time of its own.
    void ShowTime()
    {
        if (_wagons.Count > 0)
            view.SetCountdown(IsOver ? TimeSpan.Zero : _offer.TimeRemaining);
    }

    /// <summary>The next train is not this one. What the player still pays for, or gets, comes first.</summary>
    void LeaveIfOver()
    {
        // Nothing is remembered when one of these conditions keeps the popup open, so EndAsking,
        // Rest and the end of the opening ask again.
        if (_wagons.Count > 0 && IsOver && CanLeave && !_isAsking && !_offer.IsTargetReached)
            Close();
    }

    EndlessOfferWagon AddWagon(EndlessOfferStep step, Vector2 place, bool isUnlocked)
    {
        var wagon = _pool.Spawn(view.Train);
        wagon.Transform.AnchoredPosition = place;
        wagon.SetStep(step, _rewards.CreateRewards(step.Config.Rewards), LabelOf(step.Config), isUnlocked);
        // A wagon from the pool still has the listeners of its last use, and without the reset one
        // click would call Pay more than once.
        wagon.GetButton.ResetAllListeners();
        wagon.LockedButton.ResetAllListeners();
        _clicks.Bind(wagon.GetButton, () => Pay(wagon));
        _clicks.Bind(wagon.LockedButton, () => view.ShowWarning(wagon, "EndlessOfferWarning"));
        _wagons.Add(wagon);
        return wagon;
    }

    /// <summary>
    /// Wagons with a video are labelled as free too; only their badge tells them apart.
    /// </summary>
    string LabelOf(EndlessOfferStepConfig step) => step.ClaimType == EndlessOfferClaimType.Iap
        ? _purchases.PriceOf(step)
        : Localization.GetText("FreeText");

    void Pay(EndlessOfferWagon wagon)
    {
        if (_isAnimating)
        {
            // The last press counts, so pressing a wagon that costs money or a video clears an
            // earlier note. Rest passes the press through Pay again, where it meets the check for
            // the period.
            _isNextPressed = wagon.Step.Config.ClaimType == EndlessOfferClaimType.Free;
            return;
        }
        if (IsOver)
            return;
        switch (wagon.Step.Config.ClaimType)
        {
            case EndlessOfferClaimType.Iap:
                Buy(wagon);
                break;
            case EndlessOfferClaimType.Rewarded:
                Watch(wagon);
                break;
            default:
                Take(wagon);
                break;
        }
    }

    void Buy(EndlessOfferWagon wagon)
    {
        if (!ConnectionListener.Reachable)
        {
            Warn(wagon, NoConnection);
            return;
        }
        // Set before the call, because an answer that came at once would otherwise be overwritten
        // and leave the flag set for good.
        _isAsking = true;
        _purchases.Buy(wagon.Step, (result, rewards) =>
        {
            // Success comes before the check for a closed popup or a past train, because Present
            // has to deliver what was paid for in those cases too.
            if (result == IAPAttemptResult.Succeeded)
                Present(wagon, rewards);
            // The train leaves, and would take the answer along.
            else if (!isOpen || IsOver)
                _notice.Explain(result);
            else if (result == IAPAttemptResult.ExistingPurchasePending)
                Warn(wagon, "EndlessOfferPaymentPending");
            else if (result != IAPAttemptResult.UserCancelled)
                Warn(wagon, "EndlessOfferSomethingWrong");
            // Present has set _isAnimating by now, so LeaveIfOver cannot close the popup under a
            // load that is still flying.
            EndAsking();
        });
    }

    void ShowLate(EndlessOfferPromise paid, List<RewardItemData> rewards)
    {
        // The load has already been taken from the offer; this only decides how it arrives. If the
        // paid wagon stands in front it opens as usual, otherwise the train stays as it is.
        if (_wagons is [{ Step: var front }, ..] && (front.PeriodKey, front.Index) == (paid.PeriodKey, paid.StepIndex))
            Present(_wagons[0], rewards);
        else
            rewards.ForEach(reward => _rewards.Deliver(reward, reward.Count));
    }

    void Watch(EndlessOfferWagon wagon)
    {
        _isAsking = true;
        EndlessOfferController.ShowVideo(wagon.Step, result =>
        {
            switch (result)
            {
                case RewardedAttemptResult.Success:
                    Take(wagon);
                    break;
                case RewardedAttemptResult.Aborted:
                    break;
                case RewardedAttemptResult.NoConnection or RewardedAttemptResult.NoConnectionWithFill:
                    Warn(wagon, NoConnection);
                    break;
                default:
                    Warn(wagon, "EndlessOfferAdNotReady");
                    break;
            }
            EndAsking();
        });
    }

    void EndAsking()
    {
        _isAsking = false;
        LeaveIfOver();
    }

    void Warn(EndlessOfferWagon wagon, string key)
    {
        // The answer may come after closing, when the wagon is already back in the pool.
        if (isOpen)
            view.ShowWarning(wagon, key);
    }

    void Take(EndlessOfferWagon wagon)
    {
        var step = wagon.Step;
        Present(wagon, _offer.Take(step.PeriodKey, step.Index, step.Config.Rewards));
    }

    /// <summary>Lets what was granted fly to its counters. What nobody can see arrive is there at once.</summary>
    void Present(EndlessOfferWagon wagon, List<RewardItemData> rewards)
    {
        // Of three rewards on a wagon with two loads, two fly and the third is delivered at once.
        // If the popup is closed or the train is moving, none fly and all are delivered here.
        var shown = isOpen && !_isAnimating ? Math.Min(rewards.Count, wagon.Loads.Length) : 0;
        foreach (var reward in rewards.Skip(shown))
            _rewards.Deliver(reward, reward.Count);
        if (!isOpen || _isAnimating)
            return;

        _isAnimating = true;
        view.CloseButton.Refresh();
        _audio.PlayRewardWon();
        _holders.PrepareAllCanvasesForDelivery();
        wagon.PlayClaimCompleted();
        // The next wagon can be pressed from now on, though it has not moved yet; Pay notes such a
        // press in _isNextPressed.
        _wagons[1].FinishUnlock();
        // Has to begin before the loop, whose items report to it when they are done.
        _claim.Begin(shown, () =>
        {
            _holders.RestoreAllCanvasesAfterDelivery();
            // Comes before Slide, so that Rest can see an opening gift and drop the noted press.
            _gift.OpenIfFull();
            Slide();
        });
        for (var i = 0; i < shown; i++)
        {
            var (item, reward) = (wagon.Loads[i].Item, rewards[i]);
            item.FillDataSimple(reward, null, new ProjectiledClaimAnim(projectileModel: new() { InitialMove = 20 }));
            // The counter grows by the amount that each call hands over. The meter is updated
            // after Deliver, so that it shows the new state.
            item.Claim(0, _holders.GetHolderForType(reward.Reward), amount =>
            {
                _audio.PlayCoinIncrease();
                _rewards.Deliver(reward, amount);
                if (reward.Reward == RewardType.EndlessOffer)
                    _gift.ShowProgress(MeterTime);
            }, _claim.ReportItemComplete);
        }
    }

    /// <summary>The empty wagon leaves, the others follow, and a new one comes in at the end.</summary>
    void Slide()
    {
        if (!isOpen)
            return;
        // The visible steps now belong to the next train and must not be coupled to this one. Rest
        // lets the popup close instead.
        if (IsOver)
        {
            Rest();
            return;
        }

        var steps = _offer.GetVisibleSteps();
        var leaving = _wagons[0];
        _wagons.RemoveAt(0);
        // The offer has already moved on by the opened wagon, so its last visible step is the one
        // still missing here. One wagon goes and one comes, so each index again matches a place in
        // Holders.
        AddWagon(steps[^1], EndlessOfferView.Entry, isUnlocked: false);
        var slide = Tweens.Sequence()
            .Insert(0, leaving.Transform.MoveTo(EndlessOfferView.Exit, SlideTime).With(Eases.OutCubic))
            .Insert(0, leaving.Group.FadeTo(0, SlideTime));
        for (var i = 0; i < _wagons.Count; i++)
            slide.Insert(SlideStagger * (i + 1), Follow(_wagons[i].Transform, EndlessOfferView.Holders[i]));
        // The new front wagon gains its colours while it rolls: index 0 sets off after the same
        // delay.
        slide.Insert(SlideStagger, _wagons[0].Unlock(SlideTime));
        slide.Call(() =>
        {
            _pool.Despawn(leaving);
            Rest();
        });
        slide.TiedTo(view.Object);
    }

    void Rest()
    {
        // Kept aside because the flags must be cleared first: with _isAnimating still set, Pay
        // would only note the press again.
        var isNextPressed = _isNextPressed;
        _isAnimating = _isNextPressed = false;
        view.CloseButton.Refresh();
        // A gift lies over the train.
        if (isNextPressed && !_gift.IsOpening)
            Pay(_wagons[0]);
        // Its time may have run out while it moved.
        LeaveIfOver();
    }

    // From one track to the next the rails bend beside the picture.
    static Tween Follow(Transform wagon, Vector2 goal)
    {
        var start = wagon.AnchoredPosition;
        // On one level the middle point lies halfway, which gives a straight line. Between levels
        // it lies far out on the side where the wagon stands: from (-74, 128) to (-74, -2) it is
        // (-296, 63).
        var way = new Bend(start, start.Y == goal.Y ? (start + goal) / 2 : new Vector2(4 * start.X, (start.Y + goal.Y) / 2), goal);
        return Tweens.Number(0, 1, SlideTime, share => wagon.AnchoredPosition = way.At(share)).With(Eases.OutCubic);
    }
}
