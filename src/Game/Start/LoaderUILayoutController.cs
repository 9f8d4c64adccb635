/*
 * Opens the loading view over the scenery of the last place and hands calls on to it.
 * LoadProcessor calls ShowWait when loading drags on; PostLoadSceneSelector later calls HideWait
 * before the language question, or FadeAway before the first level.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Bars;

namespace Velk.Start;

/// <summary>Shows the loading screen in front of the place that the player saw last.</summary>
public sealed class LoaderUILayoutController : ViewController<LoaderUILayout>, IInitializable, IProgressBarHolder
{
    [Resolve] readonly BackgroundViewController _background = null!;
    [Resolve] readonly LastPlace _lastPlace = null!;

    public ViewController ViewController => this;

    /// <summary>
    /// Set by the view's template, so it can be read only once the view exists.
    /// </summary>
    public Transform ParentHolder => view.BarHolder;

    protected override bool hasSafeArea => true;

    public void Initialize()
    {
        _background.SetBackground(_lastPlace.Scenery);
        Open(forceOpen: true, queuePriority: 0);
    }

    public void ShowWait() => view.ShowWait();

    public void HideWait() => view.HideWait();

    /// <summary>Leaves nothing but the place.</summary>
    public void FadeAway(float duration)
    {
        // Both fades take the same time, which the selector also waits before it loads the level.
        view.FadeAway(duration);
        _background.FadeSeason(duration);
    }

    protected override void Build()
    {
    }
}
