/*
 * Fills the profile card and keeps it current while it is open. Initialize subscribes to profile
 * and status events and to timer ticks, which can arrive without a view, so their handlers check
 * for one first. Build binds the buttons, fills the whole card and starts a timer that runs to the
 * end of the month. Each tick rewrites the time left; once the month is over, everything is read
 * anew and the next month's timer starts. Closing stops the timer, and Dismiss also ends the
 * subscriptions.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>Shows the player's card, and keeps it up to date while it is open.</summary>
public sealed class ProfileViewController : BasePopupController<ProfileView>, IInitializable
{
    const string STAT_EXPLORE = "explore";
    const string STAT_LEVEL = "level";
    const string STAT_DAILY_LEVEL = "daily_level";
    const string STAT_WORD = "word";
    const string STAT_EXTRA_WORD = "extra_word";

    [Resolve] readonly UserProfile _profile = null!;
    [Resolve] readonly AvatarProvider _avatars = null!;
    [Resolve] readonly MemberFrameProvider _frames = null!;
    /// <summary>
    /// The voyage service and its config are optional. If either is missing, ShowVoyage hides the
    /// well, and without the service no status event is followed.
    /// </summary>
    [Resolve(false)] readonly VoyageService? _voyage;
    [Resolve(false)] readonly VoyageConfig? _config;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly ProfileEditViewController _edit = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "profile";

    static TimeSpan TimeLeft => ProfileVoyagePresenter.MonthEndOf(DateExtension.Now) - DateExtension.Now;

    public void Initialize()
    {
        this.FollowEvent<ProfileChangedEvent>(ShowUser);
        if (_voyage != null)
            this.FollowEvent<VoyageStatusChangedEvent>(OnStatusChanged);
        this.FollowTimer<ProfileUpdateTimer>(OnTick);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<ProfileChangedEvent>(ShowUser);
        // The field is readonly, so this test comes out as it did in Initialize and removes just
        // what was added there.
        if (_voyage != null)
            this.UnfollowEvent<VoyageStatusChangedEvent>(OnStatusChanged);
        this.UnfollowTimer<ProfileUpdateTimer>(OnTick);
        StopTimer();
    }

    protected override void Build()
    {
        // The timer belongs to the open card, not to the controller, which keeps its subscriptions
        // after closing.
        viewOperator!.OnCompletedClosing += StopTimer;
        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.EditButton, () => _edit.Open(forceOpen: true, queuePriority: 0));
        view.Card.Dim.Tapped += Close;
        RefreshAll();
        StartTimer();
    }

    void RefreshAll()
    {
        ShowUser();
        view.ShowLevel(_progress.CurrentLevel);
        ShowVoyage();
        ShowStats();
        // Shows the time left without waiting for the first tick.
        view.Voyage.ShowTime(TimeLeft);
    }

    void ShowUser()
    {
        if (view == null)
            return;
        view.Portrait.Show(_frames.GetCurrent(), _avatars.GetCurrent());
        // The first opening is converted from UTC before its month is taken, because near a
        // month's edge the two can fall in different months.
        view.ShowUser(_profile.Nick, ProfileDateFormatter.MonthYear(DateExtension.FromUtc(SessionTracker.FirstOpen), Localization.GetLanguage()));
    }

    void ShowVoyage()
    {
        // Both must be present, since Compute reads status and points from the service and
        // thresholds from the config.
        if (_voyage == null || _config == null)
            view.HideVoyage();
        else
            view.Voyage.Show(ProfileVoyagePresenter.Compute(_voyage, _config, _voyage.Monthly), _voyage.Monthly, _voyage.Lifetime);
    }

    /// <summary>
    /// The index decides the place in the grid, two to a row, so changing the order here moves the
    /// stats on the card. The indices must stay below ProfileView.StatCount.
    /// </summary>
    void ShowStats()
    {
        view.ShowStat(0, Icons.Calendar, "ProfileStatsDay", SessionTracker.GetActiveDayCount());
        // The place where the journey began was never reached, but it was seen.
        view.ShowStat(1, Icons.Map, "ProfileStatsDiscoveredPlace", _stats.GetLifetime(STAT_EXPLORE) + 1);
        // This takes the maximum of a day, where the other values from the stats service are
        // lifetime totals.
        view.ShowStat(2, Icons.Trophy, "ProfileStatsDailyLevel", _stats.GetDailyMax(STAT_LEVEL));
        view.ShowStat(3, Icons.Sun, "ProfileStatsDailyPuzzle", _stats.GetLifetime(STAT_DAILY_LEVEL));
        view.ShowStat(4, Icons.WordBank, "ProfileStatsTotalWords", _stats.GetLifetime(STAT_WORD));
        view.ShowStat(5, Icons.GiftBox, "ProfileStatsExtraWord", _stats.GetLifetime(STAT_EXTRA_WORD));
    }

    void OnStatusChanged()
    {
        if (view == null)
            return;
        ShowUser();
        ShowVoyage();
    }

    void StartTimer()
    {
        // Build and OnTick both come here, so an earlier timer is removed before the new one
        // starts.
        StopTimer();
        var timer = new ProfileUpdateTimer();
        timer.Setup(ProfileVoyagePresenter.MonthEndOf(DateExtension.Now), UpdateType.TwoMostSignificant, skipMissedInvocations: true);
        this.StartTimer(timer);
    }

    void StopTimer() => this.StopTimer<ProfileUpdateTimer>();

    void OnTick(ProfileUpdateTimer timer)
    {
        if (view == null)
            return;
        // While time is left, a tick changes nothing but the countdown.
        if (timer.TimeLeftExact > TimeSpan.Zero)
        {
            view.Voyage.ShowTime(timer.TimeLeftExact);
            return;
        }
        // The month has ended, so its points, standing and target are worked out again. StartTimer
        // then reads the clock anew and thereby aims at the end of the new month.
        RefreshAll();
        StartTimer();
    }
}
