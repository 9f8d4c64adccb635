using Tervin.Trellan.Audio;

namespace Velk.WeeklyEvent;

public enum WeeklyEventAudioKey
{
    /// <summary>Something was collected.</summary>
    Clover,

    /// <summary>The event is announced.</summary>
    Intro,
    Prize,

    /// <summary>The last gift.</summary>
    Prize4,
    Football,
}

/// <summary>What the event sounds like.</summary>
public sealed class WeeklyEventAudioSource() : BaseAudioSource<WeeklyEventAudioKey>(new()
{
    [WeeklyEventAudioKey.Clover] = new("sounds/weekly-event/find"),
    [WeeklyEventAudioKey.Intro] = new("sounds/weekly-event/intro"),
    [WeeklyEventAudioKey.Prize] = new("sounds/rewards/gift"),
    [WeeklyEventAudioKey.Prize4] = new("sounds/weekly-event/last-gift"),
    [WeeklyEventAudioKey.Football] = new("sounds/weekly-event/kick"),
});
