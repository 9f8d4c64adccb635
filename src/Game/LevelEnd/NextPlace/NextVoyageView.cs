using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>The next place of the journey, and how near it is.</summary>
public sealed class NextVoyageView : Component
{
    /// <summary>Covers what the player has not earned yet.</summary>
    public Tissue Fill { get; set; } = null!;

    /// <summary>Where one is, and how many levels are done.</summary>
    public PlaceLabel Explore { get; set; } = null!;

    /// <summary>Tells that the place is reached, and what that brings.</summary>
    public PlaceLabel NewLocation { get; set; } = null!;

    public Group ExploreGroup { get; set; } = null!;

    public Group NewLocationGroup { get; set; } = null!;

    public SceneObject CompletedParticle { get; set; } = null!;

    public Poster LocationImage { get; set; } = null!;

    /// <summary>Where the lanterns land.</summary>
    public Transform CenterTarget { get; set; } = null!;

    public Transform FlashLayer { get; set; } = null!;

    /// <summary>The paper around the picture.</summary>
    public Group Frame { get; set; } = null!;
}
