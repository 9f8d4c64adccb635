namespace Tervin.Platform;

/// <summary>The ready-made patterns that devices know.</summary>
public enum VibrationPattern
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
}
