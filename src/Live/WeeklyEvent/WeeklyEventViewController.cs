/*
 * Runs the event's popup: an open command puts it in the queue, and each refresh copies the state,
 * record and stages from WeeklyEventController into the view. The update timer moves only the
 * countdown in between. A press on the claim button takes the next gift, plays a sound and hands
 * over to the gift popup; _isClaiming holds back refreshes until that popup reports back through
 * EndClaim. Initialize must run before commands are heard, and Dismiss undoes it.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.WeeklyEvent;

/// <summary>Shows how far the event has come, hands out its gifts and leads to the next level.</summary>
public sealed class WeeklyEventViewController : BasePopupController<WeeklyEventView>, IInitializable
{
    const string Soon = "WeeklyEventSoonPopupText";

    [Resolve] readonly WeeklyEventController _event = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly GiftBox.RedFactory _giftBoxes = null!;
    [Resolve] readonly WeeklyEventAudioSource _sounds = null!;
    [Resolve] readonly ScreenTracker _screens = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>
    /// The command that last asked for the popup; null before the first one, in which case the open
    /// parameters carry null values.
    /// </summary>
    WeeklyEventOpenCommand? _command;

    /// <summary>Whether a gift is on its way out of the card, which stays as it is until it is hidden.</summary>
    bool _isClaiming;

    protected override string ScreenName => "weekly_event";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => true;

    /// <summary>Only the menu has another level to lead to; between two levels the way on stands there already.</summary>
    bool LeadsOn => _event.State == WeeklyEventState.Active && _screens.CurrentScene == Scene.Menu;

    public void Initialize()
    {
        this.FollowEvent<WeeklyEventOpenCommand>(Open);
        this.FollowEvent<WeeklyEventStateRefreshEvent>(Refresh);
        this.FollowTimer<WeeklyEventUpdateTimer>(ShowTime);
    }

    /// <summary>
    /// Lets go of the same three handlers that Initialize attached; a handler added there needs its
    /// counterpart here.
    /// </summary>
    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<WeeklyEventOpenCommand>(Open);
        this.UnfollowEvent<WeeklyEventStateRefreshEvent>(Refresh);
        this.UnfollowTimer<WeeklyEventUpdateTimer>(ShowTime);
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() =>
        new() { ["source"] = _command?.Source, ["entry_screen"] = _command?.EntryScreen };

    protected override void Build()
    {
        _clicks.Bind(view.CloseButton, Close);
        _clicks.Bind(view.Dim, Close);
        _clicks.Bind(view.ActionButton, GoOn);
        _clicks.Bind(view.ClaimButton, Claim);
        viewOperator!.OnStartedOpening += () =>
        {
            // A popup that waits may never have its turn: only one that is seen counts.
            _event.MarkAutoOpenSlot();
            if (_event.State == WeeklyEventState.Announcement)
                _sounds.Play(WeeklyEventAudioKey.Intro);
            Refresh();
        };
    }

    void Open(WeeklyEventOpenCommand command)
    {
        // Kept before opening, because GetExtraOpenParameters reads the source and entry screen
        // from it.
        _command = command;
        Open(forceOpen: false, queuePriority: 2);
    }

    /// <summary>
    /// Does nothing while the popup is closed or a gift is on its way, so it can be called at each
    /// state event. What is missed during a claim is caught up by EndClaim.
    /// </summary>
    void Refresh()
    {
        if (!isOpen || _isClaiming)
            return;
        var (state, key, record) = (_event.State, _event.EventKey, _event.CurrentRecord);
        var stages = _event.ConfigForEvent(key).Stages;
        var theme = WeeklyEventTheme.Of(record.Theme);
        view.ShowTheme(theme);
        // Before SetProgress, which measures the items against these amounts.
        view.SetupProgressBar([.. stages.Select(static stage => stage.RequiredItems)]);
        view.SetProgress(record.CollectedItems, record.ClaimedMask);
        view.SetCountdown(_event.TimeRemaining);
        view.DescriptionText.SetTextRtl(state == WeeklyEventState.Active ? DescribeWay(stages, record, theme) : Localization.GetText(Soon));
        switch (state)
        {
            case WeeklyEventState.Announcement:
                view.ShowAnnouncementState();
                break;
            case WeeklyEventState.Active:
                view.ShowActiveState();
                break;
            case WeeklyEventState.Ended:
                view.ShowFinishedState();
                break;
            // Inactive has nothing to show, so a popup still open when the gifts' time is over
            // closes itself.
            default:
                Close();
                return;
        }
        // A waiting gift comes before playing on, whether the event still runs or has ended.
        var canClaim = _event.NextClaimableStage >= 0;
        view.SetActionButton(canClaim ? "ClaimText" : LeadsOn ? "PlayText" : "OkeyButtonText", canClaim);
    }

    /// <summary>
    /// Names the items missing for the first stage not yet reached. With stages at 10 and 30 and 12
    /// items collected, 18 are left and the key is "EventCollectText(s)_spring"; with 29 collected,
    /// 1 is left and the "(s)" falls away. Once no stage is left, the text of the coming event is
    /// shown.
    /// </summary>
    static string DescribeWay(StageConfig[] stages, WeeklyEventData record, WeeklyEventTheme theme)
    {
        var next = stages.FirstOrDefault(stage => stage.RequiredItems > record.CollectedItems);
        if (next == null)
            return Localization.GetText(Soon);
        var left = next.RequiredItems - record.CollectedItems;
        return Localization.GetText($"EventCollectText{(left == 1 ? "" : "(s)")}_{theme.Key}").Fill(left);
    }

    /// <summary>
    /// Only a coming or running event has time left to count; after the end the timer's value is
    /// ignored.
    /// </summary>
    void ShowTime(WeeklyEventUpdateTimer timer)
    {
        if (isOpen && _event.State is WeeklyEventState.Announcement or WeeklyEventState.Active)
            view.SetCountdown(timer.TimeLeftExact);
    }

    void GoOn()
    {
        // Asked again at the press, so an event that ended since the last refresh closes the popup
        // and starts no level.
        if (LeadsOn)
            this.SendEvent(new PlayCommand());
        else
            Close();
    }

    void Claim()
    {
        var (key, stage) = (_event.EventKey, _event.NextClaimableStage);
        // A second press during a claim must not take the following stage as well.
        if (stage < 0 || _isClaiming)
            return;
        // Set before the claim, so that a refresh sent while it is booked leaves the card as it
        // is.
        _isClaiming = true;
        // With 4 stages the last has index 3, and it gets a prize sound of its own.
        var isLast = stage == _event.ConfigForEvent(key).Stages.Length - 1;
        var rewards = _event.Claim(key, stage, _event.State == WeeklyEventState.Ended ? "stage_finished_" : "stage_");
        // Without rewards no gift popup opens to call EndClaim, so it is called here; otherwise
        // the card would stay frozen.
        if (rewards.Count == 0)
        {
            EndClaim();
            return;
        }
        _sounds.Play(isLast ? WeeklyEventAudioKey.Prize4 : WeeklyEventAudioKey.Prize);
        _rewards.OpenGiftPopup(new GiftClaimPopupModel
        {
            GiftBoxBase = view.CreateAnimatedGiftBoxAtStage(stage, _giftBoxes),
            RewardItems = rewards,
            OnChunkDelivered = _rewards.Deliver,
            OnClaim = EndClaim,
            OnClose = EndClaim,
        });
    }

    /// <summary>
    /// Serves both callbacks of the gift popup; a second call just refreshes again. The view may be
    /// gone by then, hence the check.
    /// </summary>
    void EndClaim()
    {
        _isClaiming = false;
        if (view.Exists())
            Refresh();
    }
}
