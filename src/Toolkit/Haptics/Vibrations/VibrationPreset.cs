/*
 * Names the ready-made vibrations that can be played or stored under a name.
 */
namespace Tervin.Vibrations;

public enum VibrationPreset
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    Rigid,
    Soft,
}
