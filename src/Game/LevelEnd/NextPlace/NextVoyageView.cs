using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Velk.LevelEnd;

/// <summary>The next place of the journey, and how near it is.</summary>
public sealed class NextVoyageView : Component
{
    const double GrowthTime = 0.5;
    const double EdgeTime = 0.2;

    /// <summary>Covers what the player has not earned yet.</summary>
    public Tissue Fill { get; set; } = null!;

    /// <summary>Where one is, and how many levels are done; at last, that this is a new place.</summary>
    public PlaceLabel Explore { get; set; } = null!;

    /// <summary>Names the place that is reached, and what that brings.</summary>
    public PlaceLabel NewLocation { get; set; } = null!;

    public Group FillGroup { get; set; } = null!;

    public Group ExploreGroup { get; set; } = null!;

    public Group NewLocationGroup { get; set; } = null!;

    public SceneObject CompletedParticle { get; set; } = null!;

    public Poster LocationImage { get; set; } = null!;

    /// <summary>Where the lanterns land.</summary>
    public Transform CenterTarget { get; set; } = null!;

    public Transform FlashLayer { get; set; } = null!;

    /// <summary>Cuts the picture out.</summary>
    public Clip Mask { get; set; } = null!;

    /// <summary>The paper around the picture.</summary>
    public Group Frame { get; set; } = null!;

    public void AnnounceNewLocation()
    {
        Explore.Name.SetLocalized("NewLocationUnlockedText");
        Explore.Badge.Text = "";
    }

    /// <summary>The poster grows until it covers a rectangle, and is the place that one sees from a level.</summary>
    public Tween GrowOver(Transform goal)
    {
        var (rect, room) = (goal.Rect, Transform.Object.Parent!.Transform);
        var corner = room.ToLocal(goal.ToWorld(new(rect.Left, rect.Bottom)));
        var opposite = room.ToLocal(goal.ToWorld(new(rect.Right, rect.Top)));
        return Tweens.Sequence()
            .Insert(0, Transform.MoveTo((corner + opposite) / 2, GrowthTime).With(Eases.InCubic))
            .Insert(0, Transform.ResizeTo(Vector2.Abs(opposite - corner), GrowthTime).With(Eases.InCubic))
            .Insert(0, Tweens.Number(0, 1, GrowthTime, rise => LocationImage.Rise = rise).With(Eases.InOutSine))
            .Insert(GrowthTime - EdgeTime, Frame.FadeTo(0, EdgeTime).With(Eases.InCubic))
            .Insert(GrowthTime - EdgeTime, Tweens.Number(Mask.Radius, 0, EdgeTime, radius => Mask.Radius = radius))
            .TiedTo(Object);
    }
}
