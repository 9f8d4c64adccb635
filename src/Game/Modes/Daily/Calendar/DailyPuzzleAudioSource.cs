/*
 * Gives the calendar its gift sound, keyed by an enum so that callers need not know the path.
 */
using Tervin.Trellan.Audio;

namespace Velk.Modes.Daily;

public enum DailyPuzzleAudioKey
{
    RewardShow,
}

/// <summary>What the calendar sounds like.</summary>
public sealed class DailyPuzzleAudioSource() : BaseAudioSource<DailyPuzzleAudioKey>(new() { [DailyPuzzleAudioKey.RewardShow] = new("sounds/rewards/gift") })
{
    public void PlayRewardShow() => Play(DailyPuzzleAudioKey.RewardShow);
}
