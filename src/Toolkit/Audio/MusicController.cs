using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Audio;

/// <summary>Lets the music begin with the program.</summary>
public sealed class MusicController : IInitializable
{
    [Resolve] readonly MusicAudioSource _music = null!;

    public void Initialize() => _music.PlayMainMusic();
}
