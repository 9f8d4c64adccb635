/*
 * Drives the trail's popup from opening to payout. An open command is stored and the popup is
 * asked to open; when that starts, RefreshState fills the view from a snapshot of the trail, and
 * later refresh events do so again. Claim takes the waiting rewards together, wraps them in a
 * ClaimDelivery and sends one flight per shown reward through Fly. Finish closes the claim,
 * whether the flights landed or the popup went first. Between Claim and Finish, _isClaiming holds
 * back refreshes and further claims, and _delivery tells late flights whether they still count.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.WordTrail;

/// <summary>Shows the trail, hands out everything that was reached at once, and leads to the next level.</summary>
public sealed class WordTrailViewController : BasePopupController<WordTrailView>, IInitializable
{
    const float ClaimStagger = 0.08f;

    readonly RewardClaimStream _claimStream = new();

    [Resolve] readonly WordTrailConfig _config = null!;
    [Resolve] readonly WordTrailController _trail = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly ScreenTracker _screens = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    WordTrailOpenCommand? _command;

    /// <summary>What is on its way. Until it has arrived the cards stay as they are.</summary>
    ClaimDelivery? _delivery;
    /// <summary>
    /// Set in Claim and cleared in Finish alone; if Finish did not run, the popup would neither
    /// refresh nor claim again.
    /// </summary>
    bool _isClaiming;

    protected override string ScreenName => "word_trail";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => true;

    TimeSpan DoubleTrailLeft => _inventory.GetRemainingTime<TimedDoubleTrailProgressItem>();

    /// <summary>Only the menu has another level to lead to; between two levels the way on stands there already.</summary>
    bool LeadsOn => _screens.CurrentScene == Scene.Menu;

    public void Initialize()
    {
        this.FollowEvent<WordTrailOpenCommand>(Open);
        this.FollowEvent<WordTrailStateRefreshEvent>(RefreshState);
        this.FollowTimer<WordTrailUpdateTimer>(ShowTime);
        this.FollowTimer<DoubleTrailUpdateTimer>(ShowDoubleTrailTime);
    }

    public override void Dismiss()
    {
        // A running delivery ends before the popup is dismissed and its listeners go, so that
        // rewards still in flight are handed out.
        _delivery?.End();
        base.Dismiss();
        this.UnfollowEvent<WordTrailOpenCommand>(Open);
        this.UnfollowEvent<WordTrailStateRefreshEvent>(RefreshState);
        this.UnfollowTimer<WordTrailUpdateTimer>(ShowTime);
        this.UnfollowTimer<DoubleTrailUpdateTimer>(ShowDoubleTrailTime);
        this.StopTimer<DoubleTrailUpdateTimer>();
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() =>
        new() { ["source"] = _command?.Source, ["entry_screen"] = _command?.EntryScreen };

    protected override void Build()
    {
        _clicks.Bind(view.CloseButton, Close);
        _clicks.Bind(view.Dim, Close);
        _clicks.Bind(view.ActionButton, GoOn);
        _clicks.Bind(view.ClaimButton, Claim);

        var badge = view.DoubleClaimHolder;
        viewOperator!.OnStartedOpening += () =>
        {
            // A popup that waits may never have its turn: only one that is seen counts.
            _trail.MarkShown(_command?.Source ?? WordTrailOpenCommand.Auto);
            RefreshState();
            _holders.AssignHolder(RewardType.TimedDoubleTrail, badge, badge.Object);
        };
        viewOperator.OnCompletedClosing += () =>
        {
            _delivery?.End();
            _holders.RemoveHolder(RewardType.TimedDoubleTrail, badge);
            this.StopTimer<DoubleTrailUpdateTimer>();
        };
    }

    void Open(WordTrailOpenCommand command)
    {
        // Stored before opening, because the extra parameters and MarkShown read it from there.
        _command = command;
        Open(forceOpen: false, queuePriority: 0);
    }

    void RefreshState()
    {
        // A refresh during a claim would bind the cards anew while their items are flying. Finish
        // asks for one afterwards.
        if (!isOpen || _isClaiming)
            return;
        var trail = _trail.Snapshot();
        view.ApplyStageBindings(
            [.. _config.Stages.Select((_, stage) => _rewards.CreateRewards(_config.RewardsOf(stage)))], trail.ClaimedMask, trail.CompletedMask);
        view.SetCountdown(trail.TimeRemainingExact);
        view.SetDescription(trail.AllCompleted ? Localization.GetText("WordTrailCompletedText") : DescribeWay(trail));
        // A waiting reward comes before everything else. Without one the menu offers to play and
        // other scenes to close, matching what GoOn does.
        view.SetActionButton(trail.HasClaimableReward ? "ClaimText" : LeadsOn ? "PlayText" : "OkeyButtonText", trail.HasClaimableReward);
        SyncDoubleClaimBadge(animated: false);
    }

    static string DescribeWay(WordTrailSnapshot trail)
    {
        // With 10 required and 9 collected, 1 is left and the text for a single one is taken.
        var left = trail.NextStageRequired - trail.CollectedProgress;
        return Localization.GetText(left == 1 ? "WordTrailSingleProgressText" : "WordTrailProgressText").Fill(left);
    }

    void ShowTime(WordTrailUpdateTimer timer)
    {
        if (isOpen)
            view.SetCountdown(timer.TimeLeftExact);
    }

    void GoOn()
    {
        if (LeadsOn)
            this.SendEvent(new PlayCommand());
        else
            Close();
    }

    void Claim()
    {
        if (_isClaiming)
            return;
        _isClaiming = true;
        // Read before claiming, so that Finish can tell whether the running trail is still the one
        // that paid.
        var key = _trail.EventKey;
        var claims = _trail.ClaimAllRewards();
        _audio.PlayRewardWon();
        _holders.PrepareAllCanvasesForDelivery();
        // However the popup closes, all of it arrives.
        _delivery = new ClaimDelivery(new RewardClaimPopupModel
        {
            RewardItems = [.. claims.SelectMany(static claim => claim.Rewards)],
            OnChunkDelivered = _rewards.Deliver,
            OnClose = () => Finish(key, [.. claims.Select(static claim => claim.Stage)]),
        }, whenOver: null);

        // A stage may give more rewards than its card has items. Those beyond the items get no
        // flight but are still in the delivery's RewardItems.
        var flights = new List<(WordTrailCard Card, int Index, RewardItemData Reward)>();
        foreach (var (stage, rewards) in claims)
        {
            var card = view.CardForStage(stage);
            flights.AddRange(rewards.Take(card.RewardItems.Count).Select((reward, i) => (card, i, reward)));
        }
        // The stream is told the number of flights before the first one starts, and each reports
        // its end to it. Delays count on across the cards: the first three flights wait 0, 0.08
        // and 0.16 seconds.
        _claimStream.Begin(flights.Count, _delivery.End);
        for (var i = 0; i < flights.Count; i++)
            Fly(flights[i].Card, flights[i].Index, flights[i].Reward, i * ClaimStagger);
    }

    void Fly(WordTrailCard card, int index, RewardItemData reward, float delay)
    {
        var item = card.RewardItems[index];
        var isDoubling = reward.Reward == RewardType.TimedDoubleTrail;
        var holder = _holders.GetHolderForType(reward.Reward);
        // However many minutes there are, they fly as one thing.
        item.FillDataSimple(
            isDoubling ? _rewards.CreateRewardItemData(reward.Reward, 1) : reward, null, new ProjectiledClaimAnim(projectileModel: new() { InitialMove = 20 }));
        card.FadeAmount(index, delay);
        item.Claim(delay, holder, amount =>
        {
            // What was still flying when the popup went has arrived with it.
            if (_delivery == null)
                return;
            _audio.PlayCoinIncrease();
            // A doubling of 30 minutes was filled into the item with a count of 1, so the delivery
            // is told the reward's own 30 instead of the amount that the flight reports.
            _delivery.Land(reward, isDoubling ? reward.Count : amount);
            if (isDoubling)
                SyncDoubleClaimBadge(animated: true);
        }, _claimStream.ReportItemComplete);
    }

    void Finish(string key, IReadOnlyList<int> stages)
    {
        // Both fields are reset before RequestRefresh, since RefreshState turns back while
        // _isClaiming is set. With _delivery null, callbacks that come later return without
        // landing anything.
        _delivery = null;
        _isClaiming = false;
        _holders.RestoreAllCanvasesAfterDelivery();
        _trail.RequestRefresh();
        // Meanwhile the next trail may have begun, where nothing was taken yet.
        if (isOpen && key == _trail.EventKey)
            view.PlayCompletedReveals(stages);
    }

    /// <summary>Tells for how long every word still counts twice.</summary>
    void SyncDoubleClaimBadge(bool animated)
    {
        if (!isOpen)
            return;
        // The time left decides. None hides the badge and stops the timer; some renews the text
        // and sets the countdown again, so that a further doubling moves its end. Asking
        // IsDoubleClaimShown first keeps the animation from starting over when the badge is
        // already there.
        if (DoubleTrailLeft <= TimeSpan.Zero)
        {
            if (view.IsDoubleClaimShown)
                view.HideDoubleClaimBadge(animated);
            this.StopTimer<DoubleTrailUpdateTimer>();
            return;
        }
        view.SetDoubleClaimRemaining(DoubleTrailLeft);
        if (!view.IsDoubleClaimShown)
            view.ShowDoubleClaimBadge(animated);
        this.CountDownTo<DoubleTrailUpdateTimer>(DateExtension.Now + DoubleTrailLeft);
    }

    void ShowDoubleTrailTime(DoubleTrailUpdateTimer timer)
    {
        // At zero the inventory is asked again before anything is hidden, so that time gained
        // meanwhile starts a new countdown.
        if (timer.TimeLeftExact <= TimeSpan.Zero)
            SyncDoubleClaimBadge(animated: true);
        else if (isOpen)
            view.SetDoubleClaimRemaining(timer.TimeLeftExact);
    }
}
