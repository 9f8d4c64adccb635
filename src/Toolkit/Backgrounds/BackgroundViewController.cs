using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Keeps a place behind everything in its scene.</summary>
public sealed class BackgroundViewController : ViewController<BackgroundView>, IInitializable
{
    /// <summary>The place on the screen, to let it rise or to grow something over it; none before there is one.</summary>
    public Place? Place => view.Place;

    public Transform BackgroundImageRect => view.Place?.Transform ?? view.Transform;

    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    public void Initialize() => Open(forceOpen: true, queuePriority: 0);

    public void SetBackground(string scenery) => view.SetBackground(scenery);

    protected override void Build()
    {
    }
}
