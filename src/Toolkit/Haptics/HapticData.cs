using Tervin.Engine;
using Tervin.Vibrations;

namespace Tervin.Trellan.Haptics;

public enum HapticType
{
    Preset,
    Custom,
    Curved,
}

/// <summary>One vibration of a table: a ready-made pattern, a steady one, or one that follows two curves.</summary>
public sealed record HapticData
{
    public HapticType Type { get; init; }

    /// <summary>Seconds of a steady or curved one; without any, the steady one is a knock.</summary>
    public float Duration { get; init; }

    public VibrationPreset Preset { get; init; } = VibrationPreset.LightImpact;

    public float Amplitude { get; init; } = 1;

    public float Frequency { get; init; } = 0.5f;

    public Ease AmplitudeCurve { get; init; } = Eases.Linear;

    public Ease FrequencyCurve { get; init; } = Eases.Linear;
}
