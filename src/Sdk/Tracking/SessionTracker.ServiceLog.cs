/*
 * Builds one text with a line for each figure of the session tracker, followed by two lines for
 * each weekday: the stored session lengths and the average start. Numbers and dates are written in
 * the current culture, so the text is for people to read and not for parsing.
 */
using System.Text;
using Tervin.Engine;

namespace Tervin.Quassel.Core;

public static partial class SessionTracker
{
    /// <summary>All that is known about the sessions, for the administration panel.</summary>
    internal static string GetServiceLog()
    {
        var text = new StringBuilder()
            .Append($"first open: {FirstOpen}")
            .Append($"\nprevious session start: {PreviousSessionStart}")
            .Append($"\nsession start: {SessionStart}")
            .Append($"\nprevious session length: {PreviousSessionLength}")
            .Append($"\nsession length: {SessionLength}")
            .Append($"\ndaily time spent: {DailyTimeSpent}")
            .Append($"\ntotal time spent: {TotalTimeSpent}")
            .Append($"\nprevious subsession end:  {PreviousSubsessionEnd}")
            .Append($"\ncurrent subsession start: {SubsessionStart}")
            .Append($"\ncurrent subsession length: {SubsessionLength}")
            .Append($"\nlast background length: {LastBackgroundLength}")
            .Append($"\nnew session: {IsNewSession}")
            .Append($"\nfirst session today: {IsFirstSessionToday}")
            .Append($"\nfirst session ever: {IsFirstSessionEver}")
            .Append($"\ndays since first open: {DaysSinceFirstOpen}")
            .Append($"\nactive day count: {GetActiveDayCount()}")
            .Append($"\nsession count: {GetSessionCount()}")
            .Append($"\nlast scene: {Preferences.GetText(LAST_SCENE_KEY)}");
        // Week begins with Monday, while the values of DayOfWeek begin with Sunday.
        foreach (var day in SessionHabits.Week)
        {
            // The name is that of the enum's member, so it stays English in every language.
            var name = day.ToString().ToLowerInvariant();
            // Counted from midnight, hence the split by 60 below: 1110 is shown as 18:30.
            var minute = GetAvgSessionStartMinute(day);
            text.Append($"\n{name} session length: {SessionHabits.LengthsText(day)}")
                .Append($"\n{name} session start: {minute / 60}:{minute % 60}");
        }
        return text.ToString();
    }
}
