/*
 * Runs the calendar popup around two dates, the shown month and the chosen day. NavigateToMonth
 * redraws days, arrows and gift bar, and SelectDay then moves the marker and settles the button.
 * That button claims a waiting gift of the month or plays the chosen day, after a rewarded ad
 * unless the day is today or already unlocked. StartLevel leaves the date in DailyPuzzleSession
 * and loads the game scene.
 */
extern alias CommonEvents;

using System;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>The calendar of the daily puzzle: plays today or a day that was missed, and hands out the gifts of a month.</summary>
public sealed class DailyPuzzleViewController : BasePopupController<DailyPuzzleView>, IInitializable
{
    const float MusicFadeDuration = 1.7f;

    /// <summary>
    /// The back arrow works only in months after this one, so this is the earliest that can be
    /// reached.
    /// </summary>
    static readonly DateTime FirstMonth = new(2021, 1, 1);

    [Resolve] readonly DailyPuzzleConfig _config = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailyPuzzleStateService _state = null!;
    [Resolve] readonly BackgroundProvider _backgrounds = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly GiftBox.RedFactory _giftBoxes = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly MusicAudioSource _music = null!;
    [Resolve] readonly DailyPuzzleAudioSource _sounds = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly VideoNotice _notice = null!;

    int[] _stageAmounts = [];
    /// <summary>
    /// Read once in Build, so that arrows, cards and buttons agree on one day while the page is
    /// open.
    /// </summary>
    DateTime _today;
    /// <summary>
    /// Always the first of a month; turning pages and finding a tapped day both count from it.
    /// </summary>
    DateTime _month;
    DateTime _selected;

    protected override string ScreenName => "daily_puzzle";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    public void Initialize() => this.FollowEvent<DailyPuzzleOpenCommand>(Open);

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<DailyPuzzleOpenCommand>(Open);
    }

    protected override void Build()
    {
        _stageAmounts = [.. _config.Stages.Select(static stage => stage.RequiredItems)];
        _today = DateExtension.Today;
        view.ShowPlace(_backgrounds.GetCurrent() ?? Sceneries.Harbour);
        view.TitleText.Label.SetLocalized("DailyPuzzleText");
        view.ClaimButton.Get<Caption>()!.Label.SetLocalized("ClaimText");
        view.ProgressBar.Setup(_stageAmounts);

        _clicks.Bind(view.CloseButton, Close);
        _clicks.Bind(view.Page.Dim, Close);
        _clicks.Bind(view.PlayButton, Play);
        _clicks.Bind(view.ClaimButton, ClaimGiftBox);
        _clicks.Bind(view.CalendarView.PreviousMonthButton, () => Turn(-1));
        _clicks.Bind(view.CalendarView.NextMonthButton, () => Turn(1));
        view.CalendarView.OnDaySelected += day =>
        {
            _clicks.Play();
            // Days count from 1, so day 15 is the first of the month plus 14.
            SelectDay(_month.AddDays(day - 1));
        };

        // The month has to come first: SetMonth works out the offset by which SetSelectedDay finds
        // its card.
        NavigateToMonth(_today.FirstDayOfMonth());
        SelectDay(_today);
    }

    void Open() => Open(forceOpen: false, queuePriority: 0);

    void Turn(int months)
    {
        NavigateToMonth(_month.AddMonths(months));
        // The current month opens on today, any other on its first day, so that the chosen day
        // lies in the shown month.
        SelectDay(_month == _today.FirstDayOfMonth() ? _today : _month);
    }

    void NavigateToMonth(DateTime month)
    {
        _month = month;
        view.CalendarView.SetMonth(month, _data, _today, Localization.GetLanguage());
        view.CalendarView.PreviousMonthButton.interactable = month > FirstMonth;
        // Strictly less, so the current month is the last one and no month ahead can be opened.
        view.CalendarView.NextMonthButton.interactable = month < _today.FirstDayOfMonth();
        var claimed = _stageAmounts.Select((_, stage) => StageRewardHelper.IsClaimed(_data.GetClaimedMask(month), stage));
        // The bar gets the suns of the month along with the claimed state of each stage, in the
        // order of the amounts.
        view.ProgressBar.SetProgress(_data.GetMonthSunCount(month), _stageAmounts, [.. claimed]);
    }

    void SelectDay(DateTime day)
    {
        _selected = day;
        view.CalendarView.SetSelectedDay(day.Day);
        UpdatePlayButton();
    }

    void UpdatePlayButton()
    {
        // A negative stage means that no gift waits. Otherwise claiming goes before playing,
        // whichever day is chosen.
        var canClaim = _state.GetClaimableStage(_month) >= 0;
        view.ClaimButton.Object.Active = canClaim;
        view.PlayButton.Object.Active = !canClaim;

        // One sun is enough for a day to count as completed, and it cannot be played again from
        // here.
        var isCompleted = _data.GetDayData(_selected).SunsEarned > 0;
        var isAhead = _selected > _today;
        view.PlayButton.interactable = !isCompleted && !isAhead;
        view.PlayButton.Get<Caption>()!.Label.SetLocalized(isCompleted ? "CompletedText" : "PlayText");
        // The same test as in Play, so the badge shows just where pressing the button would bring
        // up a video.
        view.AdsBadge.Active = !isCompleted && !isAhead && !IsOpenDay(_selected);
    }

    /// <summary>Whoever opened the calendar before midnight keeps the day that it offers.</summary>
    bool IsOpenDay(DateTime day) => day == _today || _data.IsDayUnlocked(day);

    void Play()
    {
        if (IsOpenDay(_selected))
        {
            StartLevel(_selected);
            return;
        }
        // Kept apart because the choice may change while the ad runs; the day that was asked for
        // is the one to start.
        var day = _selected;
        Ads.RewardedInter.Show(CommonEvents::ScreenName.DailyChallenge, "unlock_past_day", result =>
        {
            if (result == RewardedAttemptResult.Success)
                StartLevel(day);
            else
                _notice.Explain(result);
        });
    }

    void StartLevel(DateTime day)
    {
        // A puzzle that was begun today can be finished tomorrow without a video.
        _data.UnlockDay(day);
        // Set before the scene is loaded, so that the date is there when the game begins.
        DailyPuzzleSession.PendingDate = day;
        Close();
        _music.StopMusic(MusicFadeDuration);
        _sceneLoader.Load(Scene.DailyGame, skipTransition: false);
    }

    void ClaimGiftBox()
    {
        // Asked anew on each press; after the last waiting gift is claimed, a further press ends
        // here.
        var stage = _state.GetClaimableStage(_month);
        if (stage < 0)
            return;
        var items = _rewards.CreateRewards(_config.Stages[stage].Rewards);
        // Each language has a calendar of its own, with gifts of its own.
        var id = $"{_data.LevelDataKey}.{DailyMonth.KeyOf(_month)}.{stage}";
        // The id joins calendar, month and stage, so a claim made again comes back as not new and
        // opens no second popup.
        var isNew = _rewards.GrantOnce(DailyPuzzlePeriodAdapter.FEATURE_ID, id, items, $"stage_{stage}", () => _data.ClaimReward(_month, stage));
        _state.RequestRefresh();
        // Redrawn even when the claim was not new, so that the bar marks the stage and the next
        // gift or the play button takes over. The chosen day stays.
        NavigateToMonth(_month);
        SelectDay(_selected);
        if (!isNew)
            return;
        _sounds.PlayRewardShow();
        // Opened last, when the page behind it already shows the new state.
        _rewards.OpenGiftPopup(new GiftClaimPopupModel { RewardItems = items, GiftBoxBase = view.ProgressBar.CreateAnimatedGiftBox(stage, _giftBoxes), OnChunkDelivered = _rewards.Deliver });
    }
}
