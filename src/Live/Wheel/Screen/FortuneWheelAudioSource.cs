/*
 * Ties the wheel's sound keys to their sound paths and passes that table to the base class. The
 * short methods below call Play with one fixed key each, so callers need to know neither key nor
 * path. A new sound needs a key, an entry in the table and, to be called in the same way, a
 * method.
 */
using Tervin.Trellan.Audio;

namespace Velk.FortuneWheel;

public enum FortuneWheelAudioKey
{
    /// <summary>
    /// The values are written out, so changing the order of the members does not change their
    /// numbers.
    /// </summary>
    Click = 0,
    SpinRewardTransform = 1,
    WheelRotate = 2,
    WheelElectro = 3,
    FortuneOpen = 4,
    FortuneStandardToGolden = 5,
    FortuneGoldenToStandard = 6,
}

/// <summary>What the wheel sounds like.</summary>
public sealed class FortuneWheelAudioSource() : BaseAudioSource<FortuneWheelAudioKey>(new()
{
    [FortuneWheelAudioKey.Click] = new("sounds/ui/click"),
    [FortuneWheelAudioKey.SpinRewardTransform] = new("sounds/wheel/upgrade"),
    [FortuneWheelAudioKey.WheelRotate] = new("sounds/wheel/tick"),
    [FortuneWheelAudioKey.WheelElectro] = new("sounds/wheel/lightning"),
    [FortuneWheelAudioKey.FortuneOpen] = new("sounds/wheel/open"),
    [FortuneWheelAudioKey.FortuneStandardToGolden] = new("sounds/wheel/to-gold"),
    [FortuneWheelAudioKey.FortuneGoldenToStandard] = new("sounds/wheel/from-gold"),
})
{
    public void PlayClick() => Play(FortuneWheelAudioKey.Click);

    public void PlaySpinRewardTransform() => Play(FortuneWheelAudioKey.SpinRewardTransform);

    public void PlayWheelRotate() => Play(FortuneWheelAudioKey.WheelRotate);

    public void PlayWheelElectro() => Play(FortuneWheelAudioKey.WheelElectro);

    public void PlayFortuneOpen() => Play(FortuneWheelAudioKey.FortuneOpen);

    public void PlayFortuneStandardToGolden() => Play(FortuneWheelAudioKey.FortuneStandardToGolden);

    public void PlayFortuneGoldenToStandard() => Play(FortuneWheelAudioKey.FortuneGoldenToStandard);
}
