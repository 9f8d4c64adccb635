using System;
using Tervin.Engine;

namespace Velk.Race.Screens;

/// <summary>Lets a boat rise and fall and rock on the water, no two in step.</summary>
public sealed class WaterBob : Component
{
    const float Amplitude = 0.8f;
    const float Period = 3.6f;
    const float RockAngle = 1;
    const float RockPeriod = 5.1f;
    const float Variation = 0.2f;

    /// <summary>All boats move in the same moments, and no more often than the eye can tell: each moment costs a new picture.</summary>
    const double MomentsPerSecond = 12;

    double _moment;
    float _baseY;
    Swing _rise;
    Swing _rock;

    protected override void OnEnabled()
    {
        _baseY = Transform.AnchoredPosition.Y;
        _rise = Swing.Roll(Amplitude, Period);
        _rock = Swing.Roll(RockAngle, RockPeriod);
    }

    protected override void OnDisabled() => Move(0, 0);

    protected override void OnUpdate()
    {
        var moment = Math.Floor(Clock.Time * MomentsPerSecond);
        if (moment == _moment)
            return;
        _moment = moment;
        Move(_rise.At(moment / MomentsPerSecond), _rock.At(moment / MomentsPerSecond));
    }

    void Move(float rise, float angle)
    {
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = _baseY + rise };
        Transform.Angles = Transform.Angles with { Z = angle };
    }

    readonly record struct Swing(float Width, float Period, float Start)
    {
        public static Swing Roll(float width, float period) => new(width * Factor(), period * Factor(), Random.Shared.NextSingle());

        public float At(double time) => Width * MathF.Sin((float)((time / Period + Start) % 1) * MathF.Tau);

        static float Factor() => 1 + (Random.Shared.NextSingle() * 2 - 1) * Variation;
    }
}
