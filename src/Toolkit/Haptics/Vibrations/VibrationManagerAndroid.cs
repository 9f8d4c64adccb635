/*
 * Vibrates on Android through Vibrator, scaling the amplitude of custom vibrations by
 * AndroidAmplitudeMultiplier. Presets and clips are passed on unscaled.
 */
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Vibrations;

sealed class VibrationManagerAndroid : BaseVibrationManager
{
    /// <summary>The device cannot change what it plays, so a curve is a chain of short pulses.</summary>
    const float PulseSeconds = 0.15f;

    public override void Haptic(VibrationPreset vibrationPreset) => Vibrator.PlayPattern(PatternOf(vibrationPreset));

    public override void HapticCustom(float amplitude, float frequency) =>
        Vibrator.PlayEmphasis(AndroidAmplitudeMultiplier * amplitude, frequency);

    public override void HapticCustomWithDuration(float amplitude, float frequency, float duration) =>
        Vibrator.PlayConstant(AndroidAmplitudeMultiplier * amplitude, frequency, duration);

    public override void HapticClip(VibrationClip clip, float seek) => Vibrator.PlayClip(clip, seek);

    /// <summary>
    /// Starts a pulse of 0.15 seconds in each frame, with both curves read at the share of time
    /// passed, so the last pulse can outlast the duration. Going through HapticCustomWithDuration
    /// applies the multiplier here, too. With a duration of 0 no pulse is played.
    /// </summary>
    public override void HapticCustomAlternating(Ease amplitudeCurve, Ease frequencyCurve, float duration) =>
        RoutineHost.StartRoutine(Over(duration, share => HapticCustomWithDuration(amplitudeCurve(share), frequencyCurve(share), PulseSeconds)));
}
