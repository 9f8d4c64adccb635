/*
 * Defines the reports on starting and finishing levels and on gaining experience. Modes are sent
 * as the names of LevelMode, which the booster and quest reports use too, so renaming a member
 * changes all of these.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

/// <summary>The kind of play that a level belongs to.</summary>
public enum LevelMode
{
    Normal,
    DailyMeta,
    Tournament,
    Tutorial,
    Special,
    Bonus,
}

[JsonSerializable]
public sealed class LevelStartEvent(LevelMode mode, int id) : CommonEventBase
{
    public string mode = mode.ToString();
    public int id = id;

    public override string eventName => "level_start";
}

[JsonSerializable]
public sealed class LevelAdvancedEvent(LevelMode mode, int id, float duration, bool success) : CommonEventBase
{
    public string mode = mode.ToString();
    public int id = id;
    [JsonAlias("dur")] public float duration = duration;
    /// <summary>
    /// The outcome is sent as a number: 1 for success, -1 for failure, never 0.
    /// </summary>
    public int success = success ? 1 : -1;

    public override string eventName => "level_advanced";
}

[JsonSerializable]
public sealed class LastLevelPlayedEvent : CommonEventBase
{
    public override string eventName => "last_level_played";
}

[JsonSerializable]
public sealed class ExperienceGainedEvent(int amount, LevelMode levelMode, int levelId, int final = int.MinValue) : CommonEventBase
{
    public int amount = amount;
    public string levelMode = levelMode.ToString();
    public int levelId = levelId;
    /// <summary>
    /// A caller who leaves out the total gets int.MinValue, the value marked to be ignored; a true
    /// total of 0 stays distinct from it.
    /// </summary>
    [JsonIgnoreIfDefaultValue(int.MinValue)] public int final = final;

    public override string eventName => "experience_gained";
}
