/*
 * Gives the badge one sound and one medium vibration, each behind a PlayShow that the controller
 * calls together, when the ribbon begins to grow and not when the word is found.
 */
using Tervin.Trellan.Audio;
using Tervin.Trellan.Haptics;
using Tervin.Vibrations;

namespace Velk.Board.Praise;

public enum WonderfulBadgeAudioKey
{
    Show,
}

public sealed class WonderfulBadgeAudioSource() : BaseAudioSource<WonderfulBadgeAudioKey>(new()
{
    [WonderfulBadgeAudioKey.Show] = new("sounds/board/praise"),
})
{
    public void PlayShow() => Play(WonderfulBadgeAudioKey.Show);
}

public enum WonderfulBadgeHapticKey
{
    Show,
}

public sealed class WonderfulBadgeHapticSource() : BaseHapticSource<WonderfulBadgeHapticKey>(new()
{
    [WonderfulBadgeHapticKey.Show] = new() { Preset = VibrationPreset.MediumImpact },
})
{
    public void PlayShow() => Play(WonderfulBadgeHapticKey.Show);
}
