using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;

namespace Tervin.Trellan.Play;

/// <summary>Leads to the next level, or to the round that takes its place for once.</summary>
public sealed class PlayCommandHandler : IInitializable, IDismissible
{
    const float MusicFade = 1.7f;

    /// <summary>The first levels are so short that they keep the menu's music.</summary>
    const int FirstLevelWithItsOwnMusic = 3;

    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly ScreenTracker _screenTracker = null!;
    [Resolve] readonly MusicAudioSource _musicAudio = null!;
    [Resolve(throwIfNotFound: false)] readonly IPlayOverride? _playOverride;
    [Resolve] readonly ProgressTracker _progress = null!;

    public void Initialize() => this.FollowEvent<PlayCommand>(OnPlay);

    public void Dismiss() => this.UnfollowEvent<PlayCommand>(OnPlay);

    void OnPlay()
    {
        var target = _playOverride is { IsActive: true } ? _playOverride.Target : Scene.Game;
        if (target != Scene.Game || _progress.CurrentLevel >= FirstLevelWithItsOwnMusic)
            _musicAudio.StopMusic(MusicFade);
        _sceneLoader.Load(target, skipTransition: target == _screenTracker.CurrentScene);
    }
}
