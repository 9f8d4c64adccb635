/*
 * Maps its one key to the sound of a collected sun, which SunFlight plays when the sun lands.
 */
using Tervin.Trellan.Audio;

namespace Velk.Modes.Daily;

public enum DailyWordListAudioKey
{
    SunCollected,
}

/// <summary>What a collected sun sounds like.</summary>
public sealed class DailyWordListAudioSource()
    : BaseAudioSource<DailyWordListAudioKey>(new() { [DailyWordListAudioKey.SunCollected] = new("sounds/daily/sun") })
{
    public void PlaySunCollected() => Play(DailyWordListAudioKey.SunCollected);
}
