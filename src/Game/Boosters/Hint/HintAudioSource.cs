/*
 * Maps the hint key to its sound file, so callers need no path.
 */
using Tervin.Trellan.Audio;

namespace Velk.Boosters;

public enum HintAudioKey
{
    Hint = 0,
}

/// <summary>What a hint sounds like.</summary>
public sealed class HintAudioSource() : BaseAudioSource<HintAudioKey>(new() { [HintAudioKey.Hint] = new("sounds/boosters/hint") });
