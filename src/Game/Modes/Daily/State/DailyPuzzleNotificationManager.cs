/*
 * Sets up to eight reminders at 18:00, one for today and one for each of the next seven days, with
 * the state service's gates as the condition for being enabled.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.Modes.Daily;

/// <summary>Reminds in the evening that a puzzle waits, for a week.</summary>
public sealed class DailyPuzzleNotificationManager : NotificationManagerBase
{
    const int FIRE_HOUR_LOCAL = 18;
    const int WINDOW_DAYS = 7;
    const string REASON = "daily_puzzle";

    [Resolve] readonly DailyPuzzleStateService _state = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;

    protected override bool IsEnabled() => _state.PassesGates;

    protected override void SetAllNotifications()
    {
        var today = DateExtension.Today;
        // Today is skipped once its puzzle has earned a sun or the hour has come, so no reminder
        // is set for a moment already past.
        if (_data.GetDayData(today).SunsEarned == 0 && TimeOn(today) > DateExtension.Now)
            Remind(today);
        for (var day = 1; day <= WINDOW_DAYS; day++)
            Remind(today.AddDays(day));
    }

    static DateTime TimeOn(DateTime day) => day.AddHours(FIRE_HOUR_LOCAL);

    void Remind(DateTime day) => CreateNotification(
        Localization.GetText("NotificationHeader_DailyPuzzle"), Localization.GetText("NotificationBody_DailyPuzzle"), TimeOn(day), REASON);
}
