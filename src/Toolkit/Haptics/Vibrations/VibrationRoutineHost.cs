using Tervin.Engine;

namespace Tervin.Vibrations;

/// <summary>Carries the steps of vibrations that change over time; it outlives every scene.</summary>
public sealed class VibrationRoutineHost : Component;
