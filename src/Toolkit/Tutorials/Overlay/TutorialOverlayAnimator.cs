using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Animation;

namespace Tervin.Trellan.Tutorials;

/// <summary>How a tutorial fades in and out, and how its arrow beckons.</summary>
public sealed class TutorialOverlayAnimator
{
    internal const float ARROW_BOB_AMOUNT = 20;
    const float ARROW_BOB_HALF_DURATION = 0.5f;

    Tween? _arrowTween;
    float _bobProgress;
    Vector2 _bobDelta;

    public Vector2 CurrentArrowBobOffset => _bobDelta * _bobProgress;

    public TweenWrapper GetOpenCloseAnimation(Group group, float delay, float duration)
    {
        group.Alpha = 0;
        return new TweenWrapper(Tweens.Sequence().Insert(delay, group.FadeTo(1, duration).From(0)).TiedTo(group.Object));
    }

    /// <summary>Sways away from what the arrow points at and back, until it is stopped or the owner is gone.</summary>
    public void StartArrowBob(SceneObject owner, BasicDirection direction, float amount)
    {
        StopArrowBob();
        _bobDelta = -TutorialArrowPlacement.VectorOf(direction) * amount;
        _arrowTween = Tweens.Number(0, 1, ARROW_BOB_HALF_DURATION, share => _bobProgress = share)
            .With(Eases.InOutSine)
            .Repeat(-1, LoopKind.Yoyo)
            .TiedTo(owner);
    }

    public void StopArrowBob()
    {
        _arrowTween?.Kill();
        _bobProgress = 0;
        _bobDelta = Vector2.Zero;
    }
}
