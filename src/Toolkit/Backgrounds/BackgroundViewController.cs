using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Chooses the place behind everything in its scene.</summary>
public sealed class BackgroundViewController : ViewController<BackgroundView>, IInitializable
{
    [Resolve] readonly PlaceStage _stage = null!;

    /// <summary>The place on the screen; none before there is one.</summary>
    public Place? Place => _stage.Place;

    /// <summary>For what grows until it takes the place's place.</summary>
    public Transform BackgroundImageRect => _stage.Place?.Transform ?? view.Transform;

    public void Initialize() => Open(forceOpen: true, queuePriority: 0);

    /// <summary>Shows a scenery by its name.</summary>
    public void SetBackground(string scenery) => _stage.Show(scenery);

    /// <summary>Lets the distance rise, from 0 to 1, so that it is seen above a board.</summary>
    public void RiseTo(float rise) => _stage.RiseTo(rise);

    public void SetSeason(VectorPicture paper) => view.SetSeason(paper);

    public void FadeSeason(float duration) => view.FadeSeason(duration);

    protected override void Build()
    {
    }
}
