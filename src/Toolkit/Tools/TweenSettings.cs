using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>How something moves: from where to where, and in which seconds.</summary>
public sealed record TweenSettings
{
    public float Start { get; init; }

    public float End { get; init; } = 1;

    public float Delay { get; init; }

    public float Duration { get; init; }

    public Ease Ease { get; init; } = Eases.OutQuad;
}
