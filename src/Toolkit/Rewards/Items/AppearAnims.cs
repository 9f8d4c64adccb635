/*
 * Brings a reward onto the screen in one of two ways: popping in place, or flying in from another
 * spot. The base class owns the running sequence: it stops the previous one, lets the subclass
 * fill a new one through Build, and adds the ending that calls OnAppeared and then the caller. An
 * item must be set before anything is played, which RewardItem does when it is filled.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Tervin.Trellan.Rewards;

/// <summary>How a reward comes onto the screen. Each item has its own.</summary>
public abstract class BaseAppearAnim
{
    Tween? _playing;

    protected RewardItem Item { get; private set; } = null!;

    public void SetRewardItem(RewardItem rewardItem) => Item = rewardItem;

    public abstract float GetAppearDuration();

    public void DisableActiveEffects() => _playing?.Kill();

    public void PlayIconAppearAnimation(Action? onComplete)
    {
        DisableActiveEffects();
        var sequence = Tweens.Sequence();
        sequence.TiedTo(Item.Object);
        Build(sequence);
        // Added after Build, so it follows all that the subclass put in. That can be later than
        // GetAppearDuration says, because the amount's fade may outlast the icon's movement.
        _playing = sequence.Call(() =>
        {
            OnAppeared();
            onComplete.SafeInvoke();
        });
    }

    protected abstract void Build(Sequence sequence);

    protected virtual void OnAppeared()
    {
    }
}

/// <summary>The reward pops up in its place and then bobs there.</summary>
public sealed class PoppingAppearAnim(PoppingIconAnimationModel? model = null) : BaseAppearAnim
{
    readonly PoppingIconAnimationModel _model = model ?? new();

    public override float GetAppearDuration() => _model.Duration;

    protected override void Build(Sequence sequence)
    {
        Item.PlayOpeningFX();
        var body = Item.Body;
        // The resting height and angle are read before anything moves, as both halves are measured
        // from them.
        var (half, home, upright) = (_model.Duration / 2, body.AnchoredPosition.Y, body.Angles.Z);
        body.Scale = Vector3.One;
        body.Angles = new Vector3(0, 0, upright + _model.RotateZ);
        // With the default model and an upright body, the angle goes from 20 to 10 to 0 degrees,
        // and the height up by 20 and back, in 0.33 s. The amount starts fading in at 0.165 s and
        // takes the full duration, until 0.495 s.
        sequence
            .Insert(0, body.MoveYTo(home + _model.MoveY, half))
            .Insert(0, body.ScaleTo(_model.ScaleUp, half))
            .Insert(0, body.TurnTo(upright + _model.RotateZ / 2, half))
            .Insert(half, body.MoveYTo(home, half).With(Eases.InQuad))
            .Insert(half, body.ScaleTo(1, half).With(Eases.InQuad))
            .Insert(half, body.TurnTo(upright, half))
            .Insert(half, Item.FadeBottomItem(1, _model.Duration));
    }

    /// <summary>
    /// The bobbing moves the item itself, the pop only its body; it waits for the end of the
    /// sequence and does nothing for an item without a float model.
    /// </summary>
    protected override void OnAppeared() => Item.StartFloat(Item.Transform.AnchoredPosition);
}

public sealed record PoppingIconAnimationModel
{
    public float ScaleUp { get; init; } = 1.3f;

    public float Duration { get; init; } = 0.33f;

    /// <summary>Degrees that it is askew at first.</summary>
    public float RotateZ { get; init; } = 20;

    public float MoveY { get; init; } = 20;
}

/// <summary>The reward flies to its place in a high curve, out of a gift box.</summary>
public sealed class MovingAppearAnim(MovingAppearAnimationModel model) : BaseAppearAnim
{
    const float CurveHeight = 100;
    /// <summary>
    /// Seconds for the amount to fade in, counted from the landing.
    /// </summary>
    const float AmountTime = 0.2f;

    public override float GetAppearDuration() => model.Duration;

    protected override void Build(Sequence sequence)
    {
        // Both places are used as anchored positions of the item, so they have to be measured in
        // the same space as its own. The bend's middle point lies straight above the start: (0,
        // -200) gives (0, -100).
        var (start, end) = (model.InitialPosition.AnchoredPosition, model.TargetPosition.AnchoredPosition);
        var path = new Bend(start, start + new Vector2(0, CurveHeight), end);
        Item.Body.Scale = new Vector3(model.InitialScale, model.InitialScale, 1);
        Item.Transform.AnchoredPosition = start;
        sequence
            .Append(Tweens.Number(0, 1, model.Duration, share => Item.Transform.AnchoredPosition = path.At(share)).With(Eases.InOutQuad))
            .Join(Item.Body.ScaleTo(1, model.Duration).With(Eases.OutBack))
            .Append(Item.FadeBottomItem(1, AmountTime));
    }
}

public sealed record MovingAppearAnimationModel
{
    public float InitialScale { get; init; } = 0.3f;

    public float Duration { get; init; } = 0.33f;

    public required Transform InitialPosition { get; init; }

    public required Transform TargetPosition { get; init; }
}
