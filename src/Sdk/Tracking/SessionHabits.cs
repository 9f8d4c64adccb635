/*
 * Keeps two lists of numbers for each weekday in the preferences, the lengths and the start
 * minutes of the latest sessions. Record appends to both at once, so equal positions belong to the
 * same session, and AverageStartMinute relies on this when it pairs them.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Quassel.Core;

/// <summary>When, and for how long, the player usually plays on each weekday.</summary>
static class SessionHabits
{
    const string SESSION_LENGTH_PREFIX = "QZL.SessionLength.";
    const string SESSION_START_PREFIX = "QZL.AvgSessionStart.";
    const int ShortestMinutes = 5;
    const int MostSessions = 10;

    public static readonly DayOfWeek[] Week =
    [
        DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Wednesday, DayOfWeek.Thursday, DayOfWeek.Friday, DayOfWeek.Saturday, DayOfWeek.Sunday,
    ];

    public static string LengthsText(DayOfWeek day) => Preferences.GetText(SESSION_LENGTH_PREFIX + day);

    public static void Record(DateTime start, int minutes)
    {
        if (minutes < ShortestMinutes)
            return;
        Append(SESSION_LENGTH_PREFIX + start.DayOfWeek, minutes);
        // Minutes since midnight: 18:30 is stored as 1110.
        Append(SESSION_START_PREFIX + start.DayOfWeek, start.Hour * 60 + start.Minute);
    }

    /// <summary>The start minute, weighted with the length of each session; none when there are no sessions.</summary>
    public static int? AverageStartMinute(IEnumerable<DayOfWeek> days)
    {
        long sum = 0, weight = 0;
        foreach (var day in days)
        {
            var lengths = Read(SESSION_LENGTH_PREFIX + day);
            var starts = Read(SESSION_START_PREFIX + day);
            for (var i = 0; i < Math.Min(lengths.Count, starts.Count); i++)
            {
                // Long sessions pull the average towards their start: 10 minutes from 600 and 30
                // minutes from 1200 give 42000 / 40 = 1050, which is 17:30.
                sum += (long)lengths[i] * starts[i];
                weight += lengths[i];
            }
        }
        return weight == 0 ? null : (int)(sum / weight);
    }

    static void Append(string key, int value)
    {
        var values = Read(key);
        values.Add(value);
        // The oldest stand in front and go first; an eleventh value pushes out one.
        if (values.Count > MostSessions)
            values.RemoveRange(0, values.Count - MostSessions);
        Preferences.Set(key, string.Join(',', values));
    }

    static List<int> Read(string key)
    {
        // An unreadable entry becomes 0 instead of being left out, which would shift later entries
        // against the other list.
        var values = new List<int>();
        foreach (var text in Preferences.GetText(key).Split(',', StringSplitOptions.RemoveEmptyEntries))
            values.Add(int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0);
        return values;
    }
}
