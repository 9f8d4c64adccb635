/*
 * Ignores each request, so that VibrationManager can work the same way on platforms other than
 * Android and iOS. Names are still remembered there, because that happens before these methods are
 * called.
 */
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Vibrations;

/// <summary>For whatever has nothing that could vibrate.</summary>
sealed class VibrationManagerPlaceholder : BaseVibrationManager
{
    public override void Haptic(VibrationPreset vibrationPreset)
    {
    }

    public override void HapticCustom(float amplitude, float frequency)
    {
    }

    public override void HapticCustomWithDuration(float amplitude, float frequency, float duration)
    {
    }

    public override void HapticClip(VibrationClip clip, float seek)
    {
    }

    public override void HapticCustomAlternating(Ease amplitudeCurve, Ease frequencyCurve, float duration)
    {
    }
}
