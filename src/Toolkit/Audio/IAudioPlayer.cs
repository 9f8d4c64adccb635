namespace Tervin.Trellan.Audio;

/// <summary>Plays whatever the game lets hear, as far as the player's switches allow.</summary>
public interface IAudioPlayer
{
    /// <summary>The music of menus; what plays in a level fades out for it.</summary>
    void PlayMainMusic(AudioData? data);

    /// <summary>The music of levels; the main music fades out for it.</summary>
    void PlayGameplayMusic(AudioData? data);

    void PlaySfx(AudioData? data);

    /// <summary>Plays after those that wait already, so many seconds later; when too many wait, the oldest is left out.</summary>
    void PlayQueuedSfx(AudioData? data, float spacing, int maxQueuedCount);

    void ClearQueuedSfx();

    void StopMusic(float fadeDuration);
}
