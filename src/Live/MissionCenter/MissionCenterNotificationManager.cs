/*
 * Plans the notes for the city windows of the next 21 days, while the controller says the tour is
 * enabled. SetAllNotifications steps through the weekly starts and asks the scheduler which city
 * each belongs to and the content for its name and emojis.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Texts;

namespace Velk.MissionCenter;

/// <summary>Tells when a city opens, and on the evening before it closes.</summary>
public sealed class MissionCenterNotificationManager : NotificationManagerBase
{
    const int HORIZON_DAYS = 21;
    const int END_REMINDER_HOUR = 19;
    const string REASON = "mission_center";

    [Resolve] readonly MissionCenterConfig _config = null!;
    [Resolve] readonly MissionCenterContentConfig _content = null!;
    [Resolve] readonly MissionCenterScheduler _scheduler = null!;
    [Resolve] readonly MissionCenterController _tour = null!;

    protected override bool IsEnabled() => _tour.IsEnabled;

    protected override void SetAllNotifications()
    {
        var now = DateExtension.Now;
        // The first start may already be past: one three days ago gives passes at -3, 4, 11 and 18
        // days.
        for (var start = _scheduler.GetCurrentEventStart(now); start < now.AddDays(HORIZON_DAYS); start = start.AddDays(7))
        {
            var city = _scheduler.GetCityIndex(start);
            var name = Localization.GetText(_content.GetCityNameKey(city));
            if (start > now)
            {
                CreateNotification(
                    Localization.GetText("NotificationHeader_CityTourStart").Fill(_content.GetCityEmojis(city)),
                    Localization.GetText("NotificationBody_CityTourStart").Fill(name), start, REASON);
            }
            // A start on Monday at 10:00 with 5 days gives Friday at 19:00. In a one-day window
            // that starts after 19:00, the evening would come before the start, so it is left out.
            var evening = start.AddDays(_config.DurationDays - 1).Date.AddHours(END_REMINDER_HOUR);
            if (evening > now && evening > start)
                CreateNotification(Localization.GetText("NotificationHeader_CityTourEnd"), Localization.GetText("NotificationBody_CityTourEnd").Fill(name), evening, REASON);
        }
    }
}
