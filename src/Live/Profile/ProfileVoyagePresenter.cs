/*
 * Turns the status, the month's points and the date into the model that the views show. The
 * shorter Compute gathers the clock, the first opening and the service's statuses, and hands them
 * to the longer one, which works from its arguments, so a given moment can be calculated again.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>Works out what the profile and the strip of points say about the month.</summary>
public static class ProfileVoyagePresenter
{
    const double SafeDays = 20;
    const double CriticalDays = 5;

    /// <summary>The month as it stands now.</summary>
    public static ProfileVoyageModel Compute(VoyageService voyage, VoyageConfig config, long monthly)
    {
        // Read once, so that the month's key and its end belong to the same month even around
        // midnight.
        var now = DateExtension.Now;
        var isFirstMonth = VoyageLogic.MonthKeyOf(DateExtension.FromUtc(SessionTracker.FirstOpen)) == VoyageLogic.MonthKeyOf(now);
        return Compute(voyage.Status, voyage.LastMonthStatus, isFirstMonth, monthly, config, now, MonthEndOf(now));
    }

    public static ProfileVoyageModel Compute(
        VoyageStatus status, VoyageStatus lastMonthStatus, bool isFirstMonth, long monthly, VoyageConfig config, DateTime now, DateTime monthEnd)
    {
        var isRetaining = VoyageLogic.QualifyingStatus(monthly, config) < status;
        var isHighest = status == VoyageStatus.Diamond;
        // A player holding Gold with points for Silver must first earn Gold again; with enough for
        // Gold, the target is Diamond. Diamond is excluded because nothing follows it.
        var target = isRetaining || isHighest ? status : status + 1;
        var threshold = config.For(target);
        // Fractions count: exactly 20 or 5 days left is Warning, 4.5 is Critical.
        var daysLeft = (monthEnd - now).TotalDays;
        // With 350 points of 500, the deficit is 150 and the progress 0.7.
        return new ProfileVoyageModel
        {
            Badge = status,
            Standing = isRetaining ? VoyageStanding.Behind
                : status > lastMonthStatus || isFirstMonth ? VoyageStanding.NewStatus
                : VoyageStanding.Retained,
            Retaining = isRetaining,
            AtMax = isHighest && !isRetaining,
            TargetStatus = target,
            TargetThreshold = threshold,
            Deficit = Math.Max(0, threshold - monthly),
            Progress01 = threshold <= 0 ? 1 : Math.Clamp((float)monthly / threshold, 0, 1),
            Urgency = daysLeft > SafeDays ? VoyageUrgency.Safe : daysLeft >= CriticalDays ? VoyageUrgency.Warning : VoyageUrgency.Critical,
        };
    }

    /// <summary>The midnight that ends a moment's month.</summary>
    public static DateTime MonthEndOf(DateTime now) => now.FirstDayOfMonth().AddMonths(1);
}
