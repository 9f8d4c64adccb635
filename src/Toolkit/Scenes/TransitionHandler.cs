using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>Changes the scene behind a sheet: the last to act before the old one goes, the first in the new one.</summary>
public sealed class TransitionHandler : IInitializable, IDismissible
{
    const float FADE_DURATION = 0.3f;

    /// <summary>Gives a scene that comes without a fade the time to stand.</summary>
    const float SkippedPause = 0.1f;

    [Resolve] readonly TransitionOverlay _overlay = null!;
    Tween? _fade;

    public void Initialize()
    {
        this.FollowStream<SceneUnloadingStream>(Leave, SceneUnloadingStream.Order.Transition);
        this.FollowStream<SceneLoadingStream>(Arrive, SceneLoadingStream.Order.First);
    }

    public void Dismiss()
    {
        this.UnfollowStream<SceneUnloadingStream>(Leave);
        this.UnfollowStream<SceneLoadingStream>(Arrive);
    }

    void Leave(SceneUnloadingStream stream)
    {
        _fade?.Kill();
        if (stream.SkipTransition)
        {
            // The fade of an earlier change may have been cut short.
            _overlay.Hide();
            Change(stream);
            return;
        }
        _overlay.Show();
        _fade = _overlay.CanvasGroup.FadeTo(1, FADE_DURATION).InRealTime().OnComplete(() => Change(stream));
    }

    void Change(SceneUnloadingStream stream)
    {
        // Over for everybody: who began to follow during the fade goes with the scene, and could never end a turn.
        this.StopStream<SceneUnloadingStream>();
        Scenes.Load(SceneLoader.GetSceneName(stream.TargetScene));
        this.PlayStream(new SceneLoadingStream(stream.TargetScene, stream.SkipTransition));
    }

    void Arrive(SceneLoadingStream stream)
    {
        if (stream.SkipTransition)
        {
            _fade = Tweens.Call(SkippedPause, stream.End).InRealTime();
            return;
        }
        _fade = _overlay.CanvasGroup.FadeTo(0, FADE_DURATION).InRealTime().OnComplete(() =>
        {
            _overlay.Hide();
            stream.End();
        });
    }
}
