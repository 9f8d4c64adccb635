/*
 * Plans reminders that fall twelve hours before a wheel ends. IsEnabled rules out periods that are
 * not measured in time and first wheels 15 days or more away; SetAllNotifications then works out
 * the first moment and steps on from it by the period's value in days.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.FortuneWheel;

/// <summary>Reminds at noon that a wheel waits, for a week.</summary>
public sealed class NotificationManager : NotificationManagerBase
{
    const string Reason = "spinwheel";
    const int WindowDays = 7;
    const int LongestWaitDays = 15;

    /// <summary>So long before a wheel ends.</summary>
    static readonly TimeSpan Ahead = TimeSpan.FromHours(12);

    [Resolve] readonly Config _config = null!;
    [Resolve] readonly Standard.IState _standard = null!;

    protected override bool IsEnabled() => _config.IsActive && _config.ResetPeriod.PeriodUnit.IsTime()
        && _standard.GetFirstAvailableTime() - DateExtension.Now < TimeSpan.FromDays(LongestWaitDays);

    protected override void SetAllNotifications()
    {
        var now = DateExtension.Now;
        var first = _standard.GetFirstAvailableTime();
        var reset = _config.ResetPeriod;
        // A wheel yet to come ends one period after it first opens, a running one when the next
        // becomes available.
        var time = (first > now ? first + reset.PeriodUnit.ToTime(reset.PeriodValue) : _standard.GetNextAvailableTime()) - Ahead;
        // The current wheel gets a reminder only if its moment is still ahead and no spin has been
        // completed.
        if (time > now && _standard.GetCompletedSpinCount() == 0)
            Remind(time);
        // The check precedes the step, so the last reminder may lie beyond the window. With a
        // value of 1, a start at noon today and the time 09:00, it plans noon of the next seven
        // days.
        while (time < now.AddDays(WindowDays))
        {
            time = time.AddDays(reset.PeriodValue);
            Remind(time);
        }
    }

    void Remind(DateTime time) =>
        CreateNotification(Localization.GetText("NotificationHeader_FortuneWheel"), Localization.GetText("NotificationBody_FortuneWheel"), time, Reason);
}
