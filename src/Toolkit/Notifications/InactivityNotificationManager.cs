/*
 * Plans one reminder for each entry of DaysSchedule whenever the base class calls
 * SetAllNotifications. Its time comes from the average start of play on the weekday on which it
 * falls.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General.Notifications;

/// <summary>Reminds those who have stayed away for long, at the time at which they used to play.</summary>
public sealed class InactivityNotificationManager : NotificationManagerBase
{
    const int FALLBACK_MINUTE = 15 * 60;

    /// <summary>
    /// Each number also forms a text key, such as NotificationBody_D8, so a new one needs its text.
    /// </summary>
    static readonly int[] DaysSchedule = [8, 14, 25];

    /// <summary>
    /// Minutes count from midnight: 8 days and 1110 give 18:30 on the eighth day, zero or less
    /// gives 15:00.
    /// </summary>
    public static DateTime ComputeFireTime(DateTime now, int days, int avgMinute) =>
        now.Date.AddDays(days).AddMinutes(avgMinute > 0 ? avgMinute : FALLBACK_MINUTE);

    protected override bool IsEnabled() => true;

    protected override void SetAllNotifications()
    {
        var now = DateExtension.Now;
        foreach (var days in DaysSchedule)
        {
            var usualMinute = SessionTracker.GetAvgSessionStartMinute(now.AddDays(days).DayOfWeek);
            CreateNotification(App.Name, Localization.GetText($"NotificationBody_D{days}"), ComputeFireTime(now, days, usualMinute), $"inactive_{days}d");
        }
    }
}
