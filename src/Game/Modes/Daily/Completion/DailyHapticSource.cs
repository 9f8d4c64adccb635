using Tervin.Trellan.Haptics;
using Tervin.Vibrations;

namespace Velk.Modes.Daily;

public enum DailyHapticKey
{
    LevelComplete,
}

/// <summary>What the end of a daily puzzle feels like.</summary>
public sealed class DailyHapticSource()
    : BaseHapticSource<DailyHapticKey>(new() { [DailyHapticKey.LevelComplete] = new() { Preset = VibrationPreset.Success } })
{
    public void PlayLevelComplete() => Play(DailyHapticKey.LevelComplete);
}
