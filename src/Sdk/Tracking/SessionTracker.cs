using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>
/// Counts sessions, active days and the time spent in them. A session ends when nobody has played for half an hour, be it that the
/// program was paused or that its window just stood open. Each stretch between two pauses is a sub-session. All dates are in UTC.
/// </summary>
public static partial class SessionTracker
{
    const string FIRST_OPEN_DATE_KEY = "QZL.FirstOpen";
    const string CURRENT_SESSION_START_DATETIME_KEY = "QZL.LastSessionDateTime";
    const string CURRENT_SESSION_LENGTH_KEY = "QZL.KilledSessionLength";
    const string PREVIOUS_SESSION_START_DATETIME_KEY = "QZL.OlderSessionDateTime";
    const string PREVIOUS_SESSION_LENGTH_KEY = "QZL.OlderSessionLength";
    const string PREVIOUS_SUBSESSION_END_DATETIME_KEY = "QZL.AppKillDateTime";
    const string DAILY_TIME_SPENT_KEY = "QZL.DailyTimeSpent";
    const string TOTAL_TIME_SPENT_KEY = "QZL.TotalTimeSpent";
    const string SESSION_COUNT_KEY = "QZL.SessionCount";
    const string ACTIVE_DAY_COUNT_KEY = "QZL.ActiveDayCount";
    const string LAST_USER_DAY_KEY = "QZL.LastUserDay";
    const string LAST_SCENE_KEY = "QZL.Session.LastScene";
    const double SESSION_RESET_TIME_SECONDS = 1800;

    /// <summary>Seconds for which a player may look at the board without touching anything.</summary>
    const double LongestLook = 300;

    /// <summary>No clock that is right shows an earlier day. One that has lost its battery does.</summary>
    static readonly DateTime EarliestFirstOpen = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    static readonly HashSet<int> RetentionDays = [1, 3, 7, 14, 30, 60, 90, 180];

    static Action? _onSessionEnded;
    static Action? _onNewSessionStarted;
    static Action? _onNewDayStarted;

    /// <summary>The last moment that counted as play.</summary>
    static DateTime _lastPlayed;

    static SessionTracker() => App.Ended += static () => _onSessionEnded = _onNewSessionStarted = _onNewDayStarted = null;

    public static DateTime FirstOpen { get; private set; }

    public static DateTime SessionStart { get; private set; }

    public static DateTime PreviousSessionStart { get; private set; }

    public static DateTime SubsessionStart { get; private set; }

    /// <summary>When the program was last paused; from the run before only its last moment of play is known.</summary>
    public static DateTime PreviousSubsessionEnd { get; private set; }

    /// <summary>Seconds of play in this session, without pauses; so are all lengths.</summary>
    public static float SessionLength { get; private set; }

    public static float PreviousSessionLength { get; private set; }

    public static float SubsessionLength { get; private set; }

    /// <summary>Seconds of the pause before this sub-session.</summary>
    public static float LastBackgroundLength { get; private set; }

    public static float DailyTimeSpent { get; private set; }

    public static float TotalTimeSpent { get; private set; }

    /// <summary>Whether this start or return began a new session.</summary>
    public static bool IsNewSession { get; private set; }

    public static bool IsFirstSessionToday { get; private set; }

    public static bool IsFirstSessionEver { get; private set; }

    /// <summary>From the very first start until the first return from a pause.</summary>
    public static bool IsFirstOpen => IsFirstSessionEver && IsNewSession;

    /// <summary>Whole days of 24 hours.</summary>
    public static int DaysSinceFirstOpen { get; private set; }

    /// <summary>Hears that the last session is over just before a new one begins: until then nobody knows, as a program may stand open without a pause.</summary>
    internal static void AddSessionEndListener(Action listener) => _onSessionEnded += listener;

    public static void AddSessionStartListener(Action listener) => _onNewSessionStarted += listener;

    public static void RemoveSessionStartListener(Action listener) => _onNewSessionStarted -= listener;

    public static void AddNewDayListener(Action listener) => _onNewDayStarted += listener;

    public static void RemoveNewDayListener(Action listener) => _onNewDayStarted -= listener;

    public static int GetSessionCount() => Preferences.GetInt(SESSION_COUNT_KEY);

    /// <summary>On how many days the program was used.</summary>
    public static int GetActiveDayCount() => Preferences.GetInt(ACTIVE_DAY_COUNT_KEY);

    public static int GetTotalDayCount() => GetActiveDayCount();

    /// <summary>The minute of the day, in UTC, at which sessions begin on this weekday; long ones count more.</summary>
    public static int GetAvgSessionStartMinute(DayOfWeek day) => SessionHabits.AverageStartMinute([day]) ?? 0;

    /// <summary>The same over the whole week; the present minute when nothing is known yet.</summary>
    public static int GetTotalAvgSessionStartMinute() =>
        SessionHabits.AverageStartMinute(SessionHabits.Week) ?? (int)Clock.UtcNow.TimeOfDay.TotalMinutes;

    /// <summary>A window that stands behind others, or that nobody touches, is not played with.</summary>
    static bool IsPlayed => App.HasFocus && Input.IdleTime < LongestLook;

    internal static void Init()
    {
        Load();
        StartSubsession();
        SetRecentSessionFlags();
        ReportLastPlace();
        RememberPlace(Scenes.Active.Name);
        Scenes.Loaded += static scene => RememberPlace(scene.Name);
        AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        PeriodicUpdater.AddPeriodicUpdateListener(AddTime, 1, updateOnPause: false, PauseReason.All);
    }

    static void Load()
    {
        SubsessionLength = 0;
        PreviousSessionStart = ReadDate(PREVIOUS_SESSION_START_DATETIME_KEY);
        PreviousSessionLength = Preferences.GetFloat(PREVIOUS_SESSION_LENGTH_KEY);
        SessionStart = ReadDate(CURRENT_SESSION_START_DATETIME_KEY);
        SessionLength = Preferences.GetFloat(CURRENT_SESSION_LENGTH_KEY);
        DailyTimeSpent = Preferences.GetFloat(DAILY_TIME_SPENT_KEY);
        TotalTimeSpent = Preferences.GetFloat(TOTAL_TIME_SPENT_KEY);
        _lastPlayed = PreviousSubsessionEnd = ReadDate(PREVIOUS_SUBSESSION_END_DATETIME_KEY);
        FirstOpen = ReadDate(FIRST_OPEN_DATE_KEY);
        if (!Preferences.Has(CURRENT_SESSION_START_DATETIME_KEY))
            FirstOpen = WriteNow(FIRST_OPEN_DATE_KEY);
    }

    static void StartSubsession()
    {
        SubsessionStart = Clock.UtcNow;
        SubsessionLength = 0;
        LastBackgroundLength = (float)(SubsessionStart - PreviousSubsessionEnd).TotalSeconds;
        IsNewSession = false;
        NotePlay();
        Log.Info(Tag.DATA, IsNewSession ? "Considering this subsession as a new session" : "Starting a new subsession in the same session");
    }

    /// <summary>This moment is one of play. The first after a long rest begins a new session.</summary>
    static void NotePlay()
    {
        var now = Clock.UtcNow;
        // A clock that was ahead and has been set right must not keep the session going until then.
        var isRested = (now - _lastPlayed).Duration().TotalSeconds > SESSION_RESET_TIME_SECONDS;
        _lastPlayed = now;
        if (!isRested)
            return;
        IsNewSession = true;
        StartSession();
    }

    static void StartSession()
    {
        _onSessionEnded.SafeInvoke();
        var count = GetSessionCount() + 1;
        Preferences.Set(SESSION_COUNT_KEY, count);
        Analytics.SetUserProperty("sessionCount", count);

        if (Preferences.Has(CURRENT_SESSION_START_DATETIME_KEY))
        {
            PreviousSessionStart = SessionStart;
            WriteDate(PREVIOUS_SESSION_START_DATETIME_KEY, PreviousSessionStart);
            PreviousSessionLength = SessionLength;
            Preferences.Set(PREVIOUS_SESSION_LENGTH_KEY, PreviousSessionLength);
            SessionHabits.Record(PreviousSessionStart, (int)(PreviousSessionLength / 60));
            Analytics.SetUserProperty("lastSessionTime", PreviousSessionStart.AddHours(3).ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        }

        SessionStart = WriteNow(CURRENT_SESSION_START_DATETIME_KEY);
        SessionLength = 0;
        Preferences.Set(CURRENT_SESSION_LENGTH_KEY, SessionLength);
        if (FirstOpen > SessionStart && SessionStart > EarliestFirstOpen)
            FirstOpen = WriteNow(FIRST_OPEN_DATE_KEY);
        SetRecentSessionFlags();
        StartActiveDay();
        _onNewSessionStarted.SafeInvoke();
    }

    static void SetRecentSessionFlags()
    {
        IsFirstSessionEver = !Preferences.Has(PREVIOUS_SESSION_START_DATETIME_KEY);
        IsFirstSessionToday = IsFirstSessionEver || PreviousSessionStart.Date != SessionStart.Date;
        DaysSinceFirstOpen = IsFirstSessionEver ? 0 : (int)(SessionStart - FirstOpen).TotalDays;
    }

    static void StartActiveDay()
    {
        // Any other day, also an earlier one: the clock may have been ahead.
        if (Preferences.GetInt(LAST_USER_DAY_KEY, -1) == DaysSinceFirstOpen)
            return;

        var count = GetActiveDayCount() + 1;
        Log.Info(Tag.DATA, $"User's active day count changed: {count}");
        Preferences.Set(ACTIVE_DAY_COUNT_KEY, count);
        DailyTimeSpent = 0;
        Preferences.Set(DAILY_TIME_SPENT_KEY, DailyTimeSpent);
        Preferences.Set(LAST_USER_DAY_KEY, DaysSinceFirstOpen);

        if (RetentionDays.Contains(DaysSinceFirstOpen))
            Analytics.LogEvent($"retention_{DaysSinceFirstOpen}");
        if (DaysSinceFirstOpen <= 7)
            Analytics.LogEvent("first_week_daily_login", [new EventParam("day", DaysSinceFirstOpen), new EventParam("active_day", count)]);
        _onNewDayStarted.SafeInvoke();
    }

    static void AddTime(float seconds)
    {
        if (!IsPlayed)
            return;
        var minute = _lastPlayed.Minute;
        NotePlay();
        var before = DailyTimeSpent;
        SubsessionLength += seconds;
        SessionLength += seconds;
        DailyTimeSpent += seconds;
        TotalTimeSpent += seconds;
        if (before < 900 && DailyTimeSpent >= 900)
            Analytics.LogEvent("Active_Day_15");
        if (before < 3600 && DailyTimeSpent >= 3600)
            Analytics.LogEvent("Active_Day_60");
        // An open window may never be paused before the power fails.
        if (_lastPlayed.Minute != minute)
            KeepTimes();
    }

    static void OnPauseStateChanged(bool paused)
    {
        if (!paused)
        {
            RememberPlace(Scenes.Active.Name);
            StartSubsession();
            return;
        }

        if (IsPlayed)
            NotePlay();
        KeepTimes();
        LastBackgroundLength = 0;
        PreviousSubsessionEnd = Clock.UtcNow;
        if (AppPauseTracker.IsPausedInternally)
            RememberPlace(AppPauseTracker.PauseReason.ToString());
    }

    static void KeepTimes()
    {
        Preferences.Set(CURRENT_SESSION_LENGTH_KEY, SessionLength);
        Preferences.Set(DAILY_TIME_SPENT_KEY, DailyTimeSpent);
        Preferences.Set(TOTAL_TIME_SPENT_KEY, TotalTimeSpent);
        WriteDate(PREVIOUS_SUBSESSION_END_DATETIME_KEY, _lastPlayed);
    }

    // Where the program was when it last ended, in case nobody closed it on purpose.
    static void ReportLastPlace()
    {
        if (Preferences.Has(LAST_SCENE_KEY))
            Analytics.LogEvent("user_force_quit", [new EventParam("screen", Preferences.GetText(LAST_SCENE_KEY))]);
    }

    static void RememberPlace(string place) => Preferences.Set(LAST_SCENE_KEY, place);

    static DateTime WriteNow(string key)
    {
        var now = Clock.UtcNow;
        WriteDate(key, now);
        return now;
    }

    static void WriteDate(string key, DateTime date) => Preferences.Set(key, InvariantDate.Write(date));

    // A damaged date counts as one long past, so that the counting goes on.
    static DateTime ReadDate(string key) =>
        InvariantDate.TryRead(Preferences.GetText(key), out var date) ? DateTime.SpecifyKind(date, DateTimeKind.Utc) : DateTime.MinValue;
}
