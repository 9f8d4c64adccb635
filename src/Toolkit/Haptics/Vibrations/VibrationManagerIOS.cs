/*
 * Vibrates on iOS through Vibrator, which here can reshape a vibration while it plays.
 * AndroidAmplitudeMultiplier has no effect on it.
 */
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Vibrations;

sealed class VibrationManagerIOS : BaseVibrationManager
{
    public override void Haptic(VibrationPreset vibrationPreset) => Vibrator.PlayPattern(PatternOf(vibrationPreset));

    public override void HapticCustom(float amplitude, float frequency) => Vibrator.PlayEmphasis(amplitude, frequency);

    public override void HapticCustomWithDuration(float amplitude, float frequency, float duration) =>
        Vibrator.PlayConstant(amplitude, frequency, duration);

    public override void HapticClip(VibrationClip clip, float seek) => Vibrator.PlayClip(clip, seek);

    public override void HapticCustomAlternating(Ease amplitudeCurve, Ease frequencyCurve, float duration)
    {
        // One steady vibration over the whole duration has to start first, with the curves' values
        // at 0; the routine then only reshapes it, once a frame.
        HapticCustomWithDuration(amplitudeCurve(0), frequencyCurve(0), duration);
        RoutineHost.StartRoutine(Over(duration, share => Vibrator.Shape(amplitudeCurve(share), frequencyCurve(share))));
    }
}
