using System;
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Vibrations;

/// <summary>How one kind of device vibrates.</summary>
public abstract class BaseVibrationManager
{
    /// <summary>What was played or set under a name; it wins over what a later call gives.</summary>
    public Dictionary<string, VibrationPreset> VibrationData { get; } = [];

    public Dictionary<string, VibrationParameters> CustomVibrationData { get; } = [];

    public Dictionary<string, VibrationAlternatingParameters> AlternatingVibrationData { get; } = [];

    public float AndroidAmplitudeMultiplier { get; set; } = 1;

    internal VibrationRoutineHost RoutineHost { get; set; } = null!;

    public abstract void Haptic(VibrationPreset vibrationPreset);

    public abstract void HapticCustom(float amplitude, float frequency);

    public abstract void HapticCustomWithDuration(float amplitude, float frequency, float duration);

    public abstract void HapticClip(VibrationClip clip, float seek);

    public abstract void HapticCustomAlternating(Ease amplitudeCurve, Ease frequencyCurve, float duration);

    protected static VibrationPattern PatternOf(VibrationPreset preset) => preset switch
    {
        VibrationPreset.Rigid => VibrationPattern.RigidImpact,
        VibrationPreset.Soft => VibrationPattern.SoftImpact,
        _ => Enum.Parse<VibrationPattern>(preset.ToString()),
    };

    /// <summary>Calls once a frame with the share of the time that has passed.</summary>
    protected static IEnumerator Over(float duration, Action<float> play)
    {
        var start = Clock.Time;
        for (var passed = 0f; passed < duration; passed = (float)(Clock.Time - start))
        {
            play(passed / duration);
            yield return null;
        }
    }
}
