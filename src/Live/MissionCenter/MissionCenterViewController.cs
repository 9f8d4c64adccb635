/*
 * Drives the mission popup from the tour's snapshots. Refresh redraws everything from a new
 * snapshot, but stands back while stamps fly or a finished stage is shown. Claim books the mission
 * first and animates afterwards; when the last flight lands, LandStamps either refreshes or starts
 * the chain of full bar, reward popup, landmark flight and journey, which ends in FinishShow.
 * EndShow cuts that chain off on closing and hands over a reward that has not yet gone to the
 * popup.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Rewards;

namespace Velk.MissionCenter;

/// <summary>
/// Shows the city and its missions. A claimed mission's stamps fly into the bar; with the last ones of a stage its reward opens, the
/// landmark moves to its place, and the way goes on to the next stage.
/// </summary>
public sealed class MissionCenterViewController : BasePopupController<MissionCenterView>, IInitializable
{
    const int None = -1;

    [Resolve] readonly MissionCenterController _tour = null!;
    [Resolve] readonly MissionCenterDataManager _data = null!;
    [Resolve] readonly MissionCenterContentConfig _content = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    MissionCenterOpenCommand? _command;
    /// <summary>
    /// None lets Refresh choose the stage; after that the choice stays until the next opening or a
    /// finished stage.
    /// </summary>
    int _viewedStage = None;

    /// <summary>The city that is shown. The next one is not this one.</summary>
    string _city = "";

    /// <summary>The claims whose stamps are still in the air.</summary>
    readonly HashSet<object> _flights = [];

    /// <summary>A finished stage is being shown; until the end nothing else moves.</summary>
    bool _isShowing;

    /// <summary>The stage that was finished, until the last stamp has landed.</summary>
    ClaimResult _finished = ClaimResult.None;

    protected override string ScreenName => "mission_center";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    bool IsMoving => _isShowing || _flights.Count > 0;

    public void Initialize()
    {
        this.FollowEvent<MissionCenterOpenCommand>(Open);
        this.FollowEvent<MissionCenterStateRefreshEvent>(Refresh);
        this.FollowTimer<MissionCenterUpdateTimer>(ShowTime);
    }

    public override void Dismiss()
    {
        // Hands over what is still owed before the popup is torn down.
        EndShow();
        base.Dismiss();
        this.UnfollowEvent<MissionCenterOpenCommand>(Open);
        this.UnfollowEvent<MissionCenterStateRefreshEvent>(Refresh);
        this.UnfollowTimer<MissionCenterUpdateTimer>(ShowTime);
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() =>
        new() { ["source"] = _command?.Source, ["entry_screen"] = _command?.EntryScreen };

    protected override void Build()
    {
        _clicks.Bind(view.CloseButton, Close);
        for (var i = 0; i < MissionCenterConfig.STAGES; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy each handler
            // would see its final value.
            var index = i;
            _clicks.Bind(view.Tabs[i].Button, () => View(index));
            _clicks.Bind(view.Rows[i].ClaimButton, () => Claim(index));
        }
        viewOperator!.OnStartedOpening += () =>
        {
            // A popup that waits may never have its turn: only one that is seen counts.
            _city = _tour.Snapshot().EventKey;
            if (_city == "")
            {
                Close();
                return;
            }
            _data.MarkOpened(_city);
            // A stage chosen in an earlier visit would otherwise be shown again.
            _viewedStage = None;
            Refresh();
            view.PlayOpenCascade();
        };
        viewOperator.OnStartedClosing += EndShow;
    }

    void Open(MissionCenterOpenCommand command)
    {
        // Keeps _command as the one that the popup was really opened with.
        if (isOpen)
            return;
        _command = command;
        Open(forceOpen: false, queuePriority: 0);
    }

    void Refresh()
    {
        // Nothing is lost by returning: the last landing and FinishShow both lead to a new
        // refresh.
        if (!isOpen || IsMoving)
            return;
        var tour = _tour.Snapshot();
        // The popup stays bound to the city it opened with and closes instead of turning into the
        // next one.
        if (tour.EventKey != _city)
        {
            Close();
            return;
        }
        view.SetSubtitle(Localization.GetText(_content.GetCityNameKey(tour.CityIndex)));
        view.SetCountdown(tour.TimeRemainingExact);
        view.ShowCompleted(tour.AllCompleted);
        if (!tour.AllCompleted)
            view.SetMilestone(tour.StampCurrent, tour.StampThreshold, _content.GetLandmark(tour.CityIndex, tour.ActiveStageIndex));
        // A stage already viewed stays; otherwise the active one is shown, or the last when all
        // are done.
        ShowStage(tour, _viewedStage != None ? _viewedStage : tour.AllCompleted ? MissionCenterConfig.STAGES - 1 : tour.ActiveStageIndex);
        // For a finished city the stage passed on is one past the last index.
        view.Map.Configure(
            MissionCenterMap.SelectWaypoints(tour.EventKey), tour.AllCompleted ? MissionCenterConfig.STAGES : tour.ActiveStageIndex, _content, tour.CityIndex);
    }

    void ShowStage(MissionCenterSnapshot tour, int stage)
    {
        _viewedStage = stage;
        view.BindTabs(stage);
        view.BindMissions(tour.CellsOf(stage), _content.GetTaskData);
    }

    void ShowTime(MissionCenterUpdateTimer timer)
    {
        if (isOpen)
            view.SetCountdown(timer.TimeLeftExact);
    }

    void View(int stage)
    {
        // Rows must keep their stage while stamps are in the air, as the claim was made from them.
        if (IsMoving || stage == _viewedStage)
            return;
        ShowStage(_tour.Snapshot(), stage);
        view.PlayOpenCascade();
    }

    void Claim(int slot)
    {
        // Only a running show blocks a claim. Several missions may be claimed while earlier stamps
        // still fly, each with its own flight.
        if (_isShowing)
            return;
        // Noted first, so that the change which the claim tells of waits for its stamps.
        var flight = new object();
        _flights.Add(flight);
        var result = _tour.ClaimCell(_viewedStage, slot);
        if (!result.Claimed)
        {
            _flights.Remove(flight);
            Refresh();
            return;
        }
        // Kept aside, as the show has to wait for flights of other missions too.
        if (result.StageCompleted)
            _finished = result;
        view.PlayClaim(slot, result.Payout, () => LandStamps(flight));
    }

    void LandStamps(object flight)
    {
        // Those of an earlier visit may still arrive.
        if (!_flights.Remove(flight) || _flights.Count > 0 || !isOpen)
            return;
        // Reached only by the last flight to land, so the show starts once however many claims
        // overlapped.
        if (_finished.StageCompleted)
            ShowFinishedStage();
        else
            Refresh();
    }

    void ShowFinishedStage()
    {
        _isShowing = true;
        var finished = _finished;
        // The tour may already stand at the next stage, so the full count is summed from the
        // finished one: payouts of 10, 10, 20, 20 and 30 fill the bar to 90/90.
        var stamps = _tour.Snapshot().CellsOf(finished.Stage).Sum(static cell => cell.Payout);
        view.AnimateMilestone(stamps, stamps, () => WhileOpen(() =>
        {
            if (finished.Bundle.Count == 0)
            {
                MoveLandmark(finished.Stage);
                return;
            }
            // From here the reward popup delivers the bundle. Left in place, EndShow would deliver
            // it a second time if this popup closed meanwhile.
            _finished = ClaimResult.None;
            _audio.PlayClaimPageOpening();
            _rewards.OpenRewardsPopup(new RewardClaimPopupModel
            {
                HeaderText = Localization.GetText("MissionCenterStageCompletedText"),
                RewardItems = finished.Bundle,
                OnChunkDelivered = _rewards.Deliver,
                OnClose = () => WhileOpen(() => MoveLandmark(finished.Stage)),
            });
        }));
    }

    void MoveLandmark(int stage)
    {
        var tour = _tour.Snapshot();
        // The city may have closed under the gift.
        if (tour.EventKey != _city)
        {
            FinishShow();
            return;
        }
        // Empties the bar for the next stage while the landmark is already flying; nothing waits
        // for it.
        if (!tour.AllCompleted)
            view.AnimateMilestone(0, tour.StampThreshold, static () => { });
        view.PlayStageItemToMap(stage, () => WhileOpen(() =>
        {
            if (tour.AllCompleted)
            {
                view.ShowCompleted(isShown: true, isAnimated: true);
                FinishShow();
                return;
            }
            // The journey, the next landmark and the new rows all start together, and only the end
            // of the journey ends the show.
            view.PlayJourneyToNext(stage, () => WhileOpen(FinishShow));
            view.PlayNextItemAppear(_content.GetLandmark(tour.CityIndex, tour.ActiveStageIndex));
            ShowStage(tour, tour.ActiveStageIndex);
            view.PlayOpenCascade();
        }));
    }

    void FinishShow()
    {
        _finished = ClaimResult.None;
        // Must come before Refresh, which returns early while a show is on.
        _isShowing = false;
        Refresh();
    }

    /// <summary>Whoever leaves in the middle of a show gets what it would have shown.</summary>
    void EndShow()
    {
        // Taken out and cleared before delivery, so that a second call, as when Dismiss follows
        // closing, does not deliver it again.
        var rewards = _finished.Bundle;
        _finished = ClaimResult.None;
        _isShowing = false;
        // Stamps that land later no longer find their flight and are ignored.
        _flights.Clear();
        foreach (var reward in rewards)
            _rewards.Deliver(reward, reward.Count);
    }

    void WhileOpen(Action next)
    {
        // Each step of the show passes through here, because a tween or the reward popup may end
        // after this popup has closed; EndShow has then cleared _isShowing and the chain stops.
        if (isOpen && _isShowing)
            next();
    }
}
