namespace Tervin.Engine;

/// <summary>How links stand out from the text around them.</summary>
public sealed record LinkLook(Color Color, Color Line)
{
    public int Weight { get; init; } = 800;
}
