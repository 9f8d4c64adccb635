using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>The sky of the celebration.</summary>
public class EndGameParticleView : Component
{
    public Transform FireworksHolder { get; set; } = null!;

    public Transform GlowsHolder { get; set; } = null!;

    /// <summary>Fades all lanterns.</summary>
    internal Group Glows { get; set; } = null!;
}
