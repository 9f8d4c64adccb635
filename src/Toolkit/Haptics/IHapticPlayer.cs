namespace Tervin.Trellan.Haptics;

/// <summary>Plays vibrations while the player wants them.</summary>
public interface IHapticPlayer
{
    void Play(HapticData? data);
}
