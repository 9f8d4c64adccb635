/*
 * Ties each moment of the tour to the path of its sound, in a table handed to the base class, and
 * gives callers one method for each key.
 */
using Tervin.Trellan.Audio;

namespace Velk.MissionCenter;

/// <summary>
/// A new key needs its own entry in the table below; the compiler does not notice when one is
/// missing.
/// </summary>
public enum MissionCenterAudioKey
{
    MissionSlotCompleted,

    /// <summary>A landmark leaves for its place.</summary>
    WonderMoving,
    WonderPlaced,
    MapTrail,
}

/// <summary>What the tour sounds like.</summary>
public sealed class MissionCenterAudioSource() : BaseAudioSource<MissionCenterAudioKey>(new()
{
    [MissionCenterAudioKey.MissionSlotCompleted] = new("sounds/mission-center/mission-done"),
    [MissionCenterAudioKey.WonderMoving] = new("sounds/mission-center/landmark-leaves"),
    [MissionCenterAudioKey.WonderPlaced] = new("sounds/mission-center/landmark-stands"),
    [MissionCenterAudioKey.MapTrail] = new("sounds/mission-center/trail"),
})
{
    public void PlayMissionSlotCompleted() => Play(MissionCenterAudioKey.MissionSlotCompleted);

    public void PlayWonderMoving() => Play(MissionCenterAudioKey.WonderMoving);

    public void PlayWonderPlaced() => Play(MissionCenterAudioKey.WonderPlaced);

    public void PlayMapTrail() => Play(MissionCenterAudioKey.MapTrail);
}
