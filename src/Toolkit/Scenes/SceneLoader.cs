using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;

namespace Tervin.Trellan.General;

/// <summary>The one way from scene to scene: what is there tidies up, the screen fades, the next scene begins.</summary>
public sealed class SceneLoader : IInitializable, IDismissible
{
    Presence? _change;

    /// <summary>Whether a change is under way whose <see cref="SceneLoadingStream"/> is still to come.</summary>
    public bool TransitionPending { get; private set; }

    public static string GetSceneName(Scene scene) => ActiveGameConfig.Instance.RuntimeConfig.GetSceneName(scene);

    public void Initialize()
    {
        this.FollowStream<SceneLoadingStream>(Arrive, SceneLoadingStream.Order.First);
        this.FollowStream<SceneLoadingStream>(EndTransition, SceneLoadingStream.Order.EnableInteraction);
    }

    public void Dismiss()
    {
        this.UnfollowStream<SceneLoadingStream>(Arrive);
        this.UnfollowStream<SceneLoadingStream>(EndTransition);
    }

    /// <summary>Changes the scene. While another change tidies up, this one is dropped.</summary>
    [AdminMethod("Scene/Loader", Scene.Loader, false)]
    [AdminMethod("Scene/Menu", Scene.Menu, false)]
    [AdminMethod("Scene/Game", Scene.Game, false)]
    [AdminMethod("Scene/DailyGame", Scene.DailyGame, false)]
    [AdminMethod("Scene/BonusGame", Scene.BonusGame, false)]
    public void Load(Scene scene, bool skipTransition)
    {
        TransitionPending = true;
        _change ??= Foreground.Expect();
        // Whoever leaves a scene that is still beginning must not wait for it.
        this.StopStream<SceneLoadingStream>();
        this.PlayStream(new SceneUnloadingStream(scene, skipTransition));
    }

    // The new scene may take seconds to prepare itself. Popups can be read meanwhile, and leave it in the light.
    void Arrive(SceneLoadingStream stream)
    {
        _change?.Stand();
        stream.End();
    }

    void EndTransition(SceneLoadingStream stream)
    {
        TransitionPending = false;
        stream.End();
        _change?.End();
        _change = null;
    }
}
