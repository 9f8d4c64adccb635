using System;
using System.Collections.Generic;

namespace Velk.Progression.Voyage;

/// <summary>
/// The rules of the voyage. A status that was earned in one month stays through the next; then it falls by one for each month that
/// does not earn it again.
/// </summary>
public static class VoyageLogic
{
    /// <summary>How many months a status stays, with the one that earned it.</summary>
    const int MonthsHeld = 2;

    public static int MonthKeyOf(DateTime time) => time.Year * 100 + time.Month;

    /// <summary>When a month began. A damaged key names the month that comes closest.</summary>
    public static DateTime StartOf(int monthKey) => new(Math.Clamp(monthKey / 100, 1, 9998), Math.Clamp(monthKey % 100, 1, 12), 1);

    public static int AddMonths(int monthKey, int count)
    {
        var month = monthKey % 100 - 1 + count;
        return (monthKey / 100 + month / 12) * 100 + month % 12 + 1;
    }

    public static long MonthlyOf(VoyageState state, long lifetime) => lifetime - state.MonthStartAmount;

    public static VoyageStatus QualifyingStatus(long monthlyAmount, VoyageConfig config) =>
        monthlyAmount >= config.Diamond ? VoyageStatus.Diamond
        : monthlyAmount >= config.Gold ? VoyageStatus.Gold
        : monthlyAmount >= config.Silver ? VoyageStatus.Silver
        : VoyageStatus.Bronze;

    /// <summary>Looks whether this month's points bring a new status, or earn the present one again.</summary>
    public static bool Evaluate(VoyageState state, long lifetime, int currentMonth, VoyageConfig config, out VoyageStatusTransition upgrade)
    {
        upgrade = default;
        var earned = QualifyingStatus(MonthlyOf(state, lifetime), config);
        if (earned < state.Status || earned == VoyageStatus.Bronze)
            return false;
        state.NextDropMonth = AddMonths(currentMonth, MonthsHeld);
        if (earned == state.Status)
            return false;
        upgrade = new VoyageStatusTransition(state.Status, earned, 0);
        state.Status = earned;
        return true;
    }

    /// <summary>Brings the state into the present month, with every fall that is due.</summary>
    public static void Normalize(VoyageState state, int currentMonth, long lifetime, VoyageConfig config, List<VoyageStatusTransition>? drops)
    {
        state.MonthStartAmount = Math.Min(state.MonthStartAmount, lifetime);
        var (lastMonth, lastAmount) = (state.MonthKey, MonthlyOf(state, lifetime));
        var isNewMonth = currentMonth != state.MonthKey;
        if (isNewMonth)
            (state.MonthKey, state.MonthStartAmount) = (currentMonth, lifetime);

        DropUntil(currentMonth - 1);
        // What falls with the new month was still held at the end of the last one.
        if (isNewMonth)
            state.LastMonthStatus = state.Status;
        DropUntil(currentMonth);

        void DropUntil(int month)
        {
            while (state.Status > VoyageStatus.Bronze && state.NextDropMonth <= month)
            {
                var earned = AddMonths(lastMonth, 1) == state.NextDropMonth ? lastAmount : 0;
                var drop = new VoyageStatusTransition(state.Status, state.Status - 1, Math.Max(0, config.For(state.Status) - earned));
                drops?.Add(drop);
                state.Status = drop.To;
                state.NextDropMonth = AddMonths(state.NextDropMonth, 1);
            }
        }
    }

    /// <summary>Gives a lost status back; it stays through the next month.</summary>
    public static void ApplyRecover(VoyageState state, VoyageStatus tier, int currentMonth)
    {
        state.Status = tier;
        state.NextDropMonth = AddMonths(currentMonth, MonthsHeld);
    }
}
