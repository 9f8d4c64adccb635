/*
 * Names the magnet's sounds and ties each key to its path. A new key needs an entry in the
 * dictionary as well.
 */
using Tervin.Trellan.Audio;

namespace Velk.Boosters;

public enum MagnetAudioKey
{
    Start = 0,
    Vibrate = 1,
    End = 2,
}

/// <summary>What the magnet sounds like.</summary>
public sealed class MagnetAudioSource() : BaseAudioSource<MagnetAudioKey>(new()
{
    [MagnetAudioKey.Start] = new("sounds/boosters/magnet"),
    [MagnetAudioKey.Vibrate] = new("sounds/boosters/magnet-hum"),
    [MagnetAudioKey.End] = new("sounds/boosters/magnet-end"),
});
