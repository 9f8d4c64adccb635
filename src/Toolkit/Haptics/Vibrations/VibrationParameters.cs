using Tervin.Engine;

namespace Tervin.Vibrations;

/// <summary>A vibration that stays the same; without a duration it is a single knock.</summary>
public sealed record VibrationParameters(float Amplitude = 0, float Frequency = 0, float Duration = 0);

/// <summary>A vibration that follows two curves over its time.</summary>
public sealed record VibrationAlternatingParameters(Ease AmplitudeCurve, Ease FrequencyCurve, float Duration);
