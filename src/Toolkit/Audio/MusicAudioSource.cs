/*
 * Hands the menu and level music to the player, each kind through its own player method. The base
 * Play is not used, since it sends all music to the main source; unlike it, these methods skip a
 * missing piece without a warning.
 */
namespace Tervin.Trellan.Audio;

public enum MusicAudioKey
{
    MainMusic,
    GameplayMusic1,
    GameplayMusic2,
    GameplayMusic3,
    GameplayMusic4,
}

/// <summary>The music: one piece for menus, and four for levels that take turns.</summary>
public sealed class MusicAudioSource() : BaseAudioSource<MusicAudioKey>(new()
{
    [MusicAudioKey.MainMusic] = new("music/journey") { Type = AudioType.Music },
    [MusicAudioKey.GameplayMusic1] = new("music/puzzle") { Type = AudioType.Music },
    [MusicAudioKey.GameplayMusic2] = new("music/lagoon") { Type = AudioType.Music },
    [MusicAudioKey.GameplayMusic3] = new("music/orchard") { Type = AudioType.Music },
    [MusicAudioKey.GameplayMusic4] = new("music/lanterns") { Type = AudioType.Music },
})
{
    // The order of turns. A further level piece needs a place here as well as in the table.
    static readonly MusicAudioKey[] GameplayMusicKeys =
        [MusicAudioKey.GameplayMusic1, MusicAudioKey.GameplayMusic2, MusicAudioKey.GameplayMusic3, MusicAudioKey.GameplayMusic4];

    int _gameplayMusicIndex;

    public void PlayMainMusic()
    {
        if (TryGetData(MusicAudioKey.MainMusic, out var data))
            Player?.PlayMainMusic(data);
    }

    /// <summary>Plays the next piece for levels.</summary>
    public void PlayGameplayMusic()
    {
        if (TryGetData(GameplayMusicKeys[_gameplayMusicIndex], out var data))
            Player?.PlayGameplayMusic(data);
        // Moves on even if the piece was missing, so that one gap cannot hold up the rest. After
        // the last, (3 + 1) % 4 leads back to 0.
        _gameplayMusicIndex = (_gameplayMusicIndex + 1) % GameplayMusicKeys.Length;
    }
}
