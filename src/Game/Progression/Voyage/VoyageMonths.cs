using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Progression.Voyage;

/// <summary>
/// Tells the end of a month from a clock that is wrong for a while: an empty battery, a start without a network. The months that
/// the clock has left are kept, and when it comes back to one, that month goes on as it was.
/// </summary>
public static class VoyageMonths
{
    const int Kept = 6;

    /// <summary>
    /// Finds the month with which the journey goes on at this moment: the present one, or one that was left too early. If the
    /// moment lies later than that, a new month begins.
    /// </summary>
    /// <param name="present">The month so far.</param>
    /// <param name="others">The other months that the clock has shown, in the order in which it left them.</param>
    /// <param name="now">What the clock shows.</param>
    public static VoyageState Find(VoyageState present, List<VoyageState> others, DateTime now)
    {
        var month = VoyageLogic.MonthKeyOf(now);
        var found = month < present.MonthKey
            ? others.Where(other => other.MonthKey <= month).MaxBy(static other => other.MonthKey)
            : others.LastOrDefault(other => other.MonthKey > present.MonthKey);
        // Time never runs back: a clock that shows what has passed already is wrong.
        if (month == present.MonthKey || found == null || found.SeenAt > now.Ticks)
            return present;
        if (month < present.MonthKey)
            found.EnteredAt = found.SeenAt = now.Ticks;
        else if (!WasTrue(found, present, now))
            return present;
        others.Remove(found);
        Leave(present, others);
        return found;
    }

    /// <summary>Remembers a month in which the journey does not go on for now.</summary>
    public static void Leave(VoyageState month, List<VoyageState> others)
    {
        others.RemoveAll(other => other.MonthKey == month.MonthKey);
        others.Add(month);
        if (others.Count > Kept)
            others.RemoveAt(0);
    }

    /// <summary>
    /// Whether the clock was right before it went back to an earlier month, and wrong there: it stayed longer in the later one, or had
    /// only just come there and is back within a day. Otherwise the later month was the mistake, and begins only now.
    /// </summary>
    static bool WasTrue(VoyageState later, VoyageState earlier, DateTime now) =>
        TimeIn(later) > TimeIn(earlier) || Math.Max(now.Ticks - later.SeenAt, TimeIn(earlier)) < TimeSpan.TicksPerDay;

    static long TimeIn(VoyageState month) => month.SeenAt - month.EnteredAt;
}
