/*
 * Plans two reminders a day, from today on, whenever the base class calls SetAllNotifications.
 * Remind adds the hour to the day of the game's clock and passes on only what still lies ahead.
 */
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General.Notifications;

/// <summary>Reminds in the morning and in the evening, for three days.</summary>
public sealed class DailyReminderNotificationManager : NotificationManagerBase
{
    const int MORNING_HOUR = 10;
    const int EVENING_HOUR = 21;
    const int WINDOW_DAYS = 3;

    protected override bool IsEnabled() => true;

    protected override void SetAllNotifications()
    {
        for (var day = 0; day < WINDOW_DAYS; day++)
        {
            Remind(Localization.GetText("NotificationHeader_Daily1"), "NotificationBody_Daily1", day, MORNING_HOUR, "daily_1");
            Remind(Tervin.Engine.App.Name, "NotificationBody_Daily2", day, EVENING_HOUR, "daily_2");
        }
    }

    void Remind(string title, string bodyKey, int day, int hour, string reason)
    {
        var time = DateExtension.Today.AddDays(day).AddHours(hour);
        // Who leaves at 12:00 gets no reminder for today's 10:00, but one for 21:00 and both on
        // the next two days: five in all.
        if (time > DateExtension.Now)
            CreateNotification(title, Localization.GetText(bodyKey), time, reason);
    }
}
