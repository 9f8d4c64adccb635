/*
 * Schedules a notification for 11:00 on the start day of each event that begins within the coming
 * seven days, with the days taken from WeeklyEventScheduler.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.WeeklyEvent;

/// <summary>Tells when the next event begins.</summary>
public sealed class WeeklyEventNotificationManager : NotificationManagerBase
{
    const int WINDOW_DAYS = 7;
    const int NOTIFY_HOUR = 11;
    const string REASON = "weekly_event";

    [Resolve] readonly WeeklyEventScheduler _scheduler = null!;

    protected override bool IsEnabled() => true;

    protected override void SetAllNotifications()
    {
        var now = DateExtension.Now;
        // The first start may lie in the past, so the loop goes on by a week: on a Wednesday, this
        // Monday's event is skipped and next Monday's announced.
        for (var start = _scheduler.GetCurrentEventStart(now); start < now.AddDays(WINDOW_DAYS); start = start.AddDays(WINDOW_DAYS))
        {
            if (start.Date.AddHours(NOTIFY_HOUR) is var time && time > now)
                CreateNotification(App.Name, Localization.GetText("NotificationBody_WeeklyEvent"), time, REASON);
        }
    }
}
