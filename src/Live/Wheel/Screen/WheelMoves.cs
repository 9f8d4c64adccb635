using System;
using System.Numerics;
using Tervin.Engine;

namespace Velk.FortuneWheel;

/// <summary>How one part moves: seconds until it starts, how long it takes, how it lands.</summary>
public sealed record AnimationProperty(float Duration, float Delay, Ease Ease);

/// <summary>
/// The timing of everything that comes and goes. All parts of a change share one line of time, so that their delays say who comes
/// first; going back, the line is played backwards.
/// </summary>
static class WheelMoves
{
    /// <summary>From the daily wheel to the golden one, and back.</summary>
    public const float StandardToGoldenDuration = 1.3f, GoldenToStandardDuration = 0.9f;

    /// <summary>From the daily wheel to the time until the next one, and back.</summary>
    public const float StandardToCompletedDuration = 1.5f, CompletedToStandardDuration = 1f;

    public const float StandardGoldenTransformationMaxDuration = StandardToGoldenDuration;
    public const float StandardCompletedTransformationMaxDuration = StandardToCompletedDuration;

    /// <summary>Leaving is quicker than coming.</summary>
    public const float ClosingShare = 0.75f;

    public static readonly AnimationProperty PopupOpen = new(0.45f, 0, Eases.Bezier(0.2f, 0.9f, 0.3f, 1.06f));

    // The wood goes first and comes last.
    public static readonly AnimationProperty StandardButton = new(0.25f, 1.05f, Eases.Linear);
    public static readonly AnimationProperty StandardCenter = new(0.3f, 1, Eases.OutBack);
    public static readonly AnimationProperty StandardPin = new(0.3f, 1, Eases.OutCubic);
    public static readonly AnimationProperty StandardInnerFrame = new(0.32f, 0.96f, Eases.OutCubic);
    public static readonly AnimationProperty StandardRotator = new(0.36f, 0.92f, Eases.OutCubic);
    public static readonly AnimationProperty StandardOuterFrame = new(0.4f, 0.88f, Eases.OutCubic);

    public static readonly AnimationProperty GoldenOuterFrame = new(0.45f, 0.22f, Eases.OutCubic);
    public static readonly AnimationProperty GoldenRotator = new(0.4f, 0.3f, Eases.OutCubic);
    public static readonly AnimationProperty GoldenCenter = new(0.35f, 0.4f, Eases.OutBack);
    public static readonly AnimationProperty GoldenPin = new(0.45f, 0.55f, Eases.OutCubic);
    public static readonly AnimationProperty GoldenInnerFrame = new(0.55f, 0.45f, Eases.InOutSine);
    public static readonly AnimationProperty GoldenGifts = new(0.6f, 0.55f, Eases.Linear);
    public static readonly AnimationProperty GoldenButton = new(0.5f, 0.7f, Eases.OutSine);
    public static readonly AnimationProperty GoldenInfo = new(0.3f, 0.95f, Eases.Linear);
    public static readonly AnimationProperty GoldenCrown = new(0.3f, 1, Eases.OutBack);

    public static readonly AnimationProperty CompletedCountdown = new(1.5f, 0, Eases.InOutSine);
    public static readonly AnimationProperty CompletedButton = new(0.3f, 1, Eases.Linear);

    /// <summary>Grows from nothing.</summary>
    public static Tween Pop(this Transform part, AnimationProperty way) =>
        part.ScaleTo(1, way.Duration).From(new Vector3(0, 0, 1)).With(way.Ease).After(way.Delay);

    public static Tween Appear(this Group part, AnimationProperty way) => part.FadeTo(1, way.Duration).From(0).With(way.Ease).After(way.Delay);

    /// <summary>Lets a part show each share of its way itself.</summary>
    public static Tween Drive(AnimationProperty way, Action<float> show)
    {
        show(0);
        return Tweens.Number(0, 1, way.Duration, show).With(way.Ease).After(way.Delay);
    }
}
