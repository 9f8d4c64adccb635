/*
 * Ties each moment of the offer to one sound path, so that callers name the moment only. The view
 * controller plays the entry sound when it opens the button.
 */
using Tervin.Trellan.Audio;

namespace Velk.Boosters.Offer;

public enum InGameRewardedAudioKey
{
    Entry = 0,
    Shake = 1,
}

/// <summary>What the offer sounds like.</summary>
public sealed class InGameRewardedAudioSource() : BaseAudioSource<InGameRewardedAudioKey>(new()
{
    [InGameRewardedAudioKey.Entry] = new("sounds/boosters/offer"),
    [InGameRewardedAudioKey.Shake] = new("sounds/boosters/offer-nod"),
})
{
    public void PlayEntry() => Play(InGameRewardedAudioKey.Entry);

    public void PlayShake() => Play(InGameRewardedAudioKey.Shake);
}
