/*
 * Defines the reports on weekly, daily and continuous quests and on the daily meta. Several events
 * build their id from a date, and the form differs: day, month and year for a daily meta, month
 * and year for its reward, and the weekday for a daily quest.
 */
using System;
using System.Globalization;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

[JsonSerializable]
public sealed class WeeklyQuestClaimedEvent(string eventID, string giftID, int giftBoxCount) : CommonEventBase
{
    public string eventID = eventID;
    public string giftID = giftID;
    public int giftCount = giftBoxCount;

    public override string eventName => "weekly_quest_claimed";
}

[JsonSerializable]
public sealed class DailyMetaStartedEvent(DateTime day, int countInDay = int.MinValue) : CommonEventBase
{
    /// <summary>
    /// Built from plain numbers, so the day comes first in every culture and nothing is padded: the
    /// fifth day of the third month begins with "5/3/".
    /// </summary>
    public string id = $"{day.Day}/{day.Month}/{day.Year}";
    /// <summary>
    /// Without a count the field holds int.MinValue, the value marked to be ignored.
    /// </summary>
    [JsonIgnoreIfDefaultValue(int.MinValue)] public int count = countInDay;

    public override string eventName => "daily_meta_started";
}

[JsonSerializable]
public sealed class DailyMetaCompletedEvent(DateTime day, int countInDay, int score, int finishedCount) : CommonEventBase
{
    public string id = $"{day.Day}/{day.Month}/{day.Year}";
    [JsonIgnoreIfDefaultValue(int.MinValue)] public int count = countInDay;
    public int score = score;
    public int finishedCount = finishedCount;

    /// <summary>
    /// For a caller without a count: three arguments lead here, and int.MinValue fills the gap.
    /// </summary>
    public DailyMetaCompletedEvent(DateTime day, int score, int finishedCount) : this(day, int.MinValue, score, finishedCount)
    {
    }

    public override string eventName => "daily_meta_completed";
}

[JsonSerializable]
public sealed class DailyMetaRewardEvent(DateTime month, int giftBoxCount, string giftID) : CommonEventBase
{
    public string id = $"{month.Month}/{month.Year}";
    public int count = giftBoxCount;
    public string giftID = giftID;

    public override string eventName => "daily_meta_reward";
}

[JsonSerializable]
public sealed class DailyQuestCompletedEvent(DateTime day, int countInDay, string giftID) : CommonEventBase
{
    /// <summary>
    /// The invariant culture gives the English name, such as "Monday", whatever the phone's
    /// language. The same id comes back each week.
    /// </summary>
    public string id = day.ToString("dddd", CultureInfo.InvariantCulture);
    public int count = countInDay;
    public string giftID = giftID;

    public override string eventName => "daily_quest_completed";
}

[JsonSerializable]
public sealed class ContinuousQuestCompletedEvent(string id, int completionCount) : CommonEventBase
{
    public string id = id;
    public int count = completionCount;

    public override string eventName => "cont_quest_completed";
}

[JsonSerializable]
public sealed class ContinuousQuestFirstCompletionEvent(string id, LevelMode levelMode, string levelId) : CommonEventBase
{
    public string id = id;
    public string levelMode = levelMode.ToString();
    /// <summary>
    /// The level is a text here, while the level and booster events use a number.
    /// </summary>
    public string levelId = levelId;

    public override string eventName => "cont_quest_first";
}
