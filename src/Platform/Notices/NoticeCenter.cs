using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Dialogs;

namespace Tervin.Platform.Notices;

/// <summary>
/// Does for this program what a phone's notification service does. While the program runs it shows the notices itself, but never over
/// the game being played. For the time after, it leaves its plan with the system, where there is one that takes it and the player agreed.
/// </summary>
public static class NoticeCenter
{
    const string PermissionKey = "Notices.Permission";
    const string RequestPrefix = "notice:";

    static readonly Dictionary<int, Notice> Planned = [];
    static Dictionary<int, Notice>? _planAtClosing;
    static bool _isAsking;
    static bool _isWatching;
    static bool _isForgotten;

    static NoticeCenter() => App.Ended += static () =>
    {
        LeavePlan();
        Planned.Clear();
        (_planAtClosing, _isAsking, _isWatching, _isForgotten) = (null, false, false, false);
        (Received, Question, LeavesPlan) = (null, null, null);
    };

    /// <summary>The player clicked a notice; hears its intent.</summary>
    public static event Action<string>? Received;

    /// <summary>Makes the question whether the program may remind; it hears the answer.</summary>
    public static Func<Action<bool>, SystemDialog>? Question { get; set; }

    /// <summary>Whether a plan can be left with the system. Tests say so themselves.</summary>
    public static bool? LeavesPlan { get; set; }

    /// <summary>The intent of the notice that opened the program; none when the player opened it otherwise.</summary>
    public static string? LaunchIntent => IntentOf(App.Request);

    /// <summary>Only who would leave something outside the program's own folder asks for it.</summary>
    public static NoticePermission Permission
    {
        get => !HasChoice ? NoticePermission.Allowed
            : _isAsking ? NoticePermission.RequestPending
            : (NoticePermission)Preferences.GetInt(PermissionKey);
        set => Preferences.Set(PermissionKey, (int)value);
    }

    /// <summary>Whether the player can choose at all.</summary>
    public static bool HasChoice => LeavesPlan ?? ReminderTimer.IsSupported;

    /// <summary>What a second start of the program hands over for a notice.</summary>
    public static string RequestFor(string intent) => RequestPrefix + intent;

    public static void RegisterChannel(NoticeChannel channel) => Watch();

    /// <summary>Asks the player. The answer is told by <see cref="Permission"/>.</summary>
    public static void RequestPermission()
    {
        if (!HasChoice || _isAsking)
            return;
        if (SystemDialog.Screen == null || Question == null)
        {
            Permission = NoticePermission.Denied;
            return;
        }
        _isAsking = true;
        SystemDialog.Screen.Show(Question(static isAllowed =>
        {
            _isAsking = false;
            Permission = isAllowed ? NoticePermission.Allowed : NoticePermission.Denied;
        }));
    }

    public static void Send(int id, Notice notice)
    {
        Planned[id] = notice;
        Watch();
    }

    public static void CancelScheduled(int id) => Planned.Remove(id);

    public static void CancelAllScheduled() => Planned.Clear();

    /// <summary>Takes back what this run has shown, and what was shown while the program was closed.</summary>
    public static void CancelAllDisplayed()
    {
        Computer.TakeBackNotices();
        if (HasChoice && LeavesPlan == null)
            ReminderTimer.TakeBack();
    }

    /// <summary>The player's data go: nobody is reminded any more, and nothing is planned for later.</summary>
    public static void Forget()
    {
        _isForgotten = true;
        Planned.Clear();
        if (ReminderTimer.IsSupported)
            ReminderTimer.TakeBack();
    }

    static string? IntentOf(string request) => request.StartsWith(RequestPrefix, StringComparison.Ordinal) ? request[RequestPrefix.Length..] : null;

    static void Watch()
    {
        if (_isWatching)
            return;
        _isWatching = true;
        var clock = new SceneObject("Notices");
        clock.Persist();
        clock.Add<NoticeClock>().Ticked += ShowDue;
        App.Requested += static request =>
        {
            if (IntentOf(request) is { } intent)
                Received?.Invoke(intent);
        };
        App.Closing += static () =>
        {
            // Nobody would hear a click on them any more.
            Computer.TakeBackNotices();
            // Once the scenes end, everybody takes their reminders back.
            _planAtClosing = new(Planned);
        };
    }

    static void LeavePlan()
    {
        if (_planAtClosing is { } plan && !_isForgotten && LeavesPlan == null && ReminderTimer.IsSupported && Permission == NoticePermission.Allowed)
            ReminderTimer.Leave(plan.Values);
    }

    static void ShowDue()
    {
        var now = Clock.Now;
        var latest = DateTime.MinValue;
        foreach (var notice in Planned.Values)
        {
            if (notice.FireTime <= now && notice.FireTime > latest)
                latest = notice.FireTime;
        }
        if (latest != DateTime.MinValue)
            ShowDue(now, latest);
    }

    static void ShowDue(DateTime now, DateTime latest)
    {
        // Who is playing needs no reminder, and who comes back to a computer that slept gets only the last one.
        var isWelcome = (App.IsPaused || !App.HasFocus) && Permission != NoticePermission.Denied;
        foreach (var (id, notice) in Planned.Where(planned => planned.Value.FireTime <= now).ToArray())
        {
            if (isWelcome && notice.FireTime == latest)
                Computer.Notify(notice.Title, notice.Text, () => NoticeClock.Tell(() => App.Ask(RequestFor(notice.Intent))));
            if (notice.NextAfter(now) is { } next)
                Planned[id] = notice with { FireTime = next };
            else
                Planned.Remove(id);
        }
    }
}
