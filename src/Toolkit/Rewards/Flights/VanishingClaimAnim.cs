/*
 * Claims a reward on the spot: the icon rises and grows in the first half of the duration, then
 * falls back and shrinks to nothing while the amount fades. Guard gets the count and both
 * callbacks before the movement starts and is told to complete when it ends. The holder passed in
 * is not used.
 */
using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>The reward pops and shrinks where it is: there is no counter that it could fly to.</summary>
public sealed class VanishingClaimAnim : BaseClaimAnim
{
    ClaimIconAnimationModel _model = new();
    Sequence? _playing;

    /// <summary>
    /// Null keeps the model that is already set.
    /// </summary>
    public void SetModel(ClaimIconAnimationModel? model) => _model = model ?? _model;

    public override void PlayIconClaimAnimation(RewardHolderData? rewardHolderData, Action<int>? onChunkLanded, Action? onComplete)
    {
        Clear();
        Guard.Begin(Item.RewardItemData.Count, onChunkLanded, onComplete);
        Item.PlayClaimingFX();
        var icon = Item.IconImage.Transform;
        var (half, home) = (_model.Duration / 2, icon.AnchoredPosition.Y);
        // An earlier claim leaves the icon at scale 0, so it is made whole before it can pop
        // again.
        icon.Scale = Vector3.One;
        icon.Angles = Vector3.Zero;
        _playing = Tweens.Sequence()
            .Insert(0, icon.MoveYTo(home + _model.MoveY, half))
            .Insert(0, icon.ScaleTo(_model.ScaleUp, half).With(Eases.OutBack))
            .Insert(half, icon.MoveYTo(home, half).With(Eases.InQuad))
            .Insert(half, icon.ScaleTo(0, half).With(Eases.InBack))
            .Insert(half, Item.FadeBottomItem(0, half))
            .Call(Guard.ForceComplete);
        _playing.TiedTo(Item.Object);
    }

    public override float GetClaimDuration() => _model.Duration;

    public override void Clear() => _playing?.Kill();
}
