using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;

namespace Tervin.Trellan.General;

/// <summary>The way home from any level.</summary>
public sealed class MenuNavigator : IInitializable, IDismissible
{
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly MusicAudioSource _musicAudio = null!;
    bool _navigating;

    public void Initialize() => Scenes.Loaded += Arrive;

    public void Dismiss() => Scenes.Loaded -= Arrive;

    /// <summary>Returns to the menu, once: whoever is on the way already is not sent again.</summary>
    public void ReturnToMenu()
    {
        if (_navigating)
            return;
        _navigating = true;
        _musicAudio.StopMusic(fadeDuration: 0);
        _musicAudio.PlayMainMusic();
        _sceneLoader.Load(Scene.Menu, skipTransition: false);
    }

    void Arrive(Tervin.Engine.Scene scene) => _navigating = false;
}
