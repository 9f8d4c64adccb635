using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Plans reminders and shows them on the desktop when their time has come. The desktop knows nothing of them beforehand, so
/// only a running program can remind; it does so also while its window is put aside.
/// </summary>
public static class NotificationManager
{
    static readonly Dictionary<int, Reminder> Planned = [];
    static readonly Wait UntilDue = Wait.Until(static () => Clock.Now >= _nextDue);
    static DateTime _nextDue = DateTime.MaxValue;
    static bool _isEnabled;

    static NotificationManager() => App.Ended += static () =>
    {
        Planned.Clear();
        _nextDue = DateTime.MaxValue;
        _isEnabled = false;
    };

    /// <summary>Plans a reminder; the result is its id, or 0 when its time has passed or the game may not remind.</summary>
    public static int CreateSingleNotification(string title, string text, DateTime fireTime, string reason)
    {
        if (!_isEnabled || fireTime < Clock.Now)
            return 0;
        return Plan(title + text + fireTime.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture), new(title, text, fireTime, reason, null));
    }

    /// <summary>Plans a reminder that comes again after so many days; another one with the same text takes its place.</summary>
    public static int CreateRepeatingNotification(string title, string text, DateTime fireTime, int repeatInterval, string reason)
    {
        if (!_isEnabled || repeatInterval <= 0)
            return 0;
        return Plan(title + text, new(title, text, fireTime, reason, TimeSpan.FromDays(repeatInterval)));
    }

    /// <summary>From tomorrow on, so many minutes after the time at which the player usually comes.</summary>
    public static int CreateRepeatingNotification(string title, string text, int repeatInterval, int deltaMinutes, string reason) =>
        CreateRepeatingNotification(
            title, text, Clock.Now.Date.AddDays(1).AddMinutes(deltaMinutes + SessionTracker.GetTotalAvgSessionStartMinute()), repeatInterval, reason);

    public static void CancelNotification(int uniqueId) => Planned.Remove(uniqueId);

    internal static void Init()
    {
        _isEnabled = RemoteConfigManager.GetJsonClass(RC.QZL_notification, new NotificationSettings()).enabled;
        CoroutineManager.Invoke(Watch());
    }

    /// <summary>The same text gives the same id in every run.</summary>
    internal static int IdOf(string text)
    {
        var (even, odd) = (5381, 5381);
        for (var i = 0; i < text.Length; i++)
        {
            if (i % 2 == 0)
                even = unchecked(even * 33) ^ text[i];
            else
                odd = unchecked(odd * 33) ^ text[i];
        }
        return unchecked(even + odd * 1566083941);
    }

    static int Plan(string key, Reminder reminder)
    {
        var id = IdOf(key);
        Planned[id] = reminder;
        FindNextDue();
        return id;
    }

    static IEnumerator Watch()
    {
        while (true)
        {
            yield return UntilDue;
            ShowDue();
            FindNextDue();
        }
    }

    static void FindNextDue() =>
        _nextDue = Planned.Count == 0 ? DateTime.MaxValue : Planned.Values.Min(static reminder => reminder.FireTime);

    static void ShowDue()
    {
        foreach (var (id, reminder) in Planned.Where(static planned => planned.Value.FireTime <= Clock.Now).ToArray())
        {
            Computer.Notify(reminder.Title, reminder.Text);
            Log.Info(Tag.NOTIFICATION, "Reminder shown: " + reminder.Reason);
            // The next one to come: what a sleeping computer has missed is not made up for.
            if (reminder.RepeatInterval is { } interval)
                Planned[id] = reminder with { FireTime = reminder.FireTime + interval * (1 + Math.Floor((Clock.Now - reminder.FireTime) / interval)) };
            else
                Planned.Remove(id);
        }
    }

    sealed record Reminder(string Title, string Text, DateTime FireTime, string Reason, TimeSpan? RepeatInterval);
}
