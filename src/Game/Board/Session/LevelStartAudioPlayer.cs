using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;

namespace Velk.Board.Session;

/// <summary>A level begins with a few notes, from which its music takes over.</summary>
public sealed class LevelStartAudioPlayer : IInitializable, IDismissible
{
    const double JingleTime = 0.87;

    /// <summary>Beginners go on hearing the music that they know from the menu.</summary>
    const int LastLevelWithMainMusic = 2;

    [Resolve] readonly LevelFlowAudioSource _flow = null!;
    [Resolve] readonly MusicAudioSource _music = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    Tween? _wait;

    public void Initialize()
    {
        this.FollowStream<SceneLoadingStream>(Play, SceneLoadingStream.Order.Audio);
        this.FollowStream<SceneUnloadingStream>(Leave, SceneUnloadingStream.Order.First);
    }

    public void Dismiss()
    {
        this.UnfollowStream<SceneLoadingStream>(Play);
        this.UnfollowStream<SceneUnloadingStream>(Leave);
        _wait?.Kill();
    }

    void Play(SceneLoadingStream stream)
    {
        _flow.PlayGameStart();
        _wait?.Kill();
        _wait = Tweens.Call(JingleTime, PlayMusic).InRealTime();
        stream.End();
    }

    // The music of where the player goes may play already, long before this scene has gone.
    void Leave(SceneUnloadingStream stream)
    {
        _wait?.Kill();
        stream.End();
    }

    void PlayMusic()
    {
        if (_progress.CurrentLevel <= LastLevelWithMainMusic)
            _music.PlayMainMusic();
        else
            _music.PlayGameplayMusic();
    }
}
