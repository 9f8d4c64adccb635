using System.Numerics;

namespace Tervin.Engine;

/// <summary>From the first number to the second, chosen anew for each particle.</summary>
public readonly record struct Range(float Low, float High)
{
    public static implicit operator Range(float value) => new(value, value);
}

/// <summary>How particles are born, fly and fade. Lengths are units, times seconds, angles degrees.</summary>
public sealed record ParticleStyle
{
    public ParticleSprite Sprite { get; init; } = ParticleSprite.Dot;

    public int Most { get; init; } = 200;

    /// <summary>Particles a second while streaming.</summary>
    public float Rate { get; init; } = 30;

    public Range Life { get; init; } = new(0.6f, 1.2f);

    public Range Speed { get; init; } = new(60, 160);

    /// <summary>The direction of flight: 0 is right, 90 is up.</summary>
    public Range Angle { get; init; } = new(0, 360);

    public Range Size { get; init; } = new(4, 8);

    /// <summary>The size at the end of life, as a share of the first.</summary>
    public float EndSize { get; init; } = 1;

    public Range Turn { get; init; } = new(0, 360);

    /// <summary>Whether particles are born pointing to where they fly, in place of <see cref="Turn"/>.</summary>
    public bool PointsAhead { get; init; }

    /// <summary>Whether a burst spreads evenly over the angle, as fireworks do, and its colours take turns.</summary>
    public bool IsRegular { get; init; }

    /// <summary>Degrees a second.</summary>
    public Range Spin { get; init; }

    public Vector2 Gravity { get; init; } = new(0, -200);

    /// <summary>The share of speed that is lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>The share of life after which a particle fades out.</summary>
    public float FadeFrom { get; init; } = 0.6f;

    public Color[] Colors { get; init; } = [Color.White];
}
