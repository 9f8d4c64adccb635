/*
 * Plays a claim as pieces that fly from the reward's icon to a counter, while the inherited Guard
 * keeps account of what has landed. PlayIconClaimAnimation clears the previous run, begins the
 * guard and picks a path: LaunchIcon for a count below two, otherwise Burst with the Spread
 * routine. Each piece reports its share to Guard.ReportChunk, and both paths end in
 * Guard.ForceComplete, which delivers any remainder. Clear removes the visible parts but does not
 * itself settle the claim; DisableActiveEffects does both.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Rewards;

/// <summary>The reward bursts into a few pieces that fly to its counter, each with its share of the count.</summary>
public sealed class ProjectiledClaimAnim(ClaimIconAnimationModel? claimModel = null, ProjectileAnimationModel? projectileModel = null) : BaseClaimAnim
{
    public const int MostPieces = 8;

    const float CoinAngle = 30;

    /// <summary>
    /// Holds the current run's pieces in the order they were added. Spread launches them by index,
    /// and LaunchIcon checks membership to see whether its piece still belongs to the run.
    /// </summary>
    readonly List<RewardProjectileItem> _pieces = [];

    ClaimIconAnimationModel _claim = claimModel ?? new();
    ProjectileAnimationModel _flight = projectileModel ?? new();
    Sequence? _playing;
    Routine? _spread;
    SceneObject? _overlay;

    int Count => Item.RewardItemData.Count;

    RewardData? Look => Item.RewardItemData.RewardData;

    /// <summary>
    /// A null model keeps the one in use.
    /// </summary>
    public void SetModels(ClaimIconAnimationModel? claimModel, ProjectileAnimationModel? projectileModel) =>
        (_claim, _flight) = (claimModel ?? _claim, projectileModel ?? _flight);

    public override void PlayIconClaimAnimation(RewardHolderData? rewardHolderData, Action<int>? onChunkLanded, Action? onComplete)
    {
        // Clearing comes before Begin so that the end of an old flight cannot complete the new
        // claim. Begin then delivers the rest of a claim that was still open.
        Clear();
        Guard.Begin(Count, onChunkLanded, onComplete);
        // Without a target the whole count arrives as one chunk, at once.
        if (rewardHolderData == null)
            Guard.ForceComplete();
        else if (Count < 2)
            LaunchIcon(rewardHolderData.ParentTransform);
        else
            Burst(rewardHolderData.ParentTransform);
    }

    /// <summary>
    /// With the default models a count of 5 gives 0.4 + 0.5 + 0.25 + 0.1 × 5 = 1.65 seconds. From 8
    /// upwards it stays at 1.95, since there are no more pieces.
    /// </summary>
    public override float GetClaimDuration() => Count < 2
        ? _flight.Duration - 0.5f
        : _flight.Duration + _claim.Duration + _flight.InitialMoveDuration + _flight.DelayBetweenItems * Math.Min(Count, MostPieces);

    public override void Clear()
    {
        _playing?.Kill();
        _spread?.Stop();
        foreach (var piece in _pieces)
        {
            if (piece.Exists())
                piece.Object.Destroy();
        }
        _pieces.Clear();
        RemoveOverlay();
    }

    void Burst(Transform counter)
    {
        var icon = Item.IconImage.Transform;
        var half = _claim.Duration / 2;
        // An earlier run leaves the icon at FinalScale, so it is reset before it grows again.
        icon.Scale = Vector3.One;
        icon.Angles = Vector3.Zero;
        _playing = Tweens.Sequence()
            .Append(icon.ScaleTo(_claim.ScaleUp, half).With(Eases.OutBack))
            .Append(icon.ScaleTo(_claim.FinalScale, half).With(Eases.OutSine))
            .Call(Item.PlayClaimingFX)
            .Append(Item.IconImage.FadeTo(0, half))
            .Join(Item.FadeBottomItem(0, half));
        _playing.TiedTo(Item.Object);
        _spread = Item.StartRoutine(Spread(counter));
    }

    IEnumerator Spread(Transform counter)
    {
        var count = Math.Min(Count, MostPieces);
        for (var i = 0; i < count; i++)
        {
            var piece = AddPiece(Item.ProjectilesHolder.Position);
            piece.DoInitialMove(Outwards(), _flight.InitialMoveDuration, _flight.DelayBetweenInitialItems);
            yield return Wait.Seconds(_flight.DelayBetweenInitialItems);
        }
        // Gives the last piece time to finish its jump, then lets all of them hang for a moment.
        yield return Wait.Seconds(_flight.InitialMoveDuration + _flight.Rest);

        // The counter may have left the screen meanwhile.
        if (counter.Object.Exists())
        {
            var goal = AddOverlay(counter);
            for (var i = 0; i < count; i++)
            {
                // The remainder goes to the first pieces, so the shares add up to Count. For 20 in
                // 8 pieces, 20 / 8 is 2 with 4 left over: four pieces carry 3 and four carry 2.
                var share = Count / count + (i < Count % count ? 1 : 0);
                _pieces[i].Launch(
                    goal, _flight.Duration, share, _flight.DelayBetweenItems * (i + 1),
                    Look?.Type == RewardType.Coin ? CoinAngle : 0, Guard.ReportChunk);
            }
            // The last piece starts after DelayBetweenItems × count and flies for Duration, so
            // this wait reaches its landing.
            yield return Wait.Seconds(_flight.Duration + _flight.DelayBetweenItems * count);
        }
        RemoveOverlay();
        // If the counter was gone, this delivers the whole count in one chunk; if every piece has
        // reported, nothing is left and only the completion runs.
        Guard.ForceComplete();
    }

    /// <summary>A single thing flies itself.</summary>
    void LaunchIcon(Transform counter)
    {
        var icon = Item.IconImage;
        var piece = AddPiece(icon.Transform.Position);
        piece.Transform.Size = icon.Transform.Size;
        piece.Icon.Color = Color.White;
        // The piece has taken the icon's place at the same position and size, so the icon itself
        // is made transparent.
        icon.Color = icon.Color.WithAlpha(0);
        Item.FadeBottomItem(0, _flight.Rest);
        Item.PlayClaimingFX();
        // Its end is the end of the claim, also when the counter leaves the screen meanwhile.
        piece.Launch(counter, _flight.Duration, Count, _flight.Rest, 0, Guard.ReportChunk).OnKill(() =>
        {
            // Clear empties the list, so a flight that ends after it leaves the guard alone, which
            // may by then be running another claim.
            if (_pieces.Contains(piece))
                Guard.ForceComplete();
        });
    }

    RewardProjectileItem AddPiece(Vector3 place)
    {
        var piece = Item.ProjectileTemplate.Instantiate(Item.ProjectilesHolder.Object);
        piece.Transform.Position = place;
        piece.SetIcon(Look?.Piece);
        piece.SetSortingOrder(DrawingOrders.FlyingReward);
        _pieces.Add(piece);
        return piece;
    }

    /// <summary>Lies over the counter's icon, so that what lands there is seen until the end.</summary>
    Transform AddOverlay(Transform counter)
    {
        // One place after the counter among the same siblings, so it is drawn directly over it.
        _overlay = new SceneObject("ProjectilesParent", counter.Object.Parent) { SiblingIndex = counter.Object.SiblingIndex + 1 };
        // Keeps a layout on the parent from making room for the overlay and shifting the counter.
        _overlay.Add<LayoutItem>().IsIgnored = true;
        var place = _overlay.Transform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (counter.AnchorMin, counter.AnchorMax, counter.Pivot);
        (place.SizeDelta, place.AnchoredPosition) = (counter.SizeDelta, counter.AnchoredPosition);
        return place;
    }

    void RemoveOverlay()
    {
        // Reached from both Spread and Clear, so the overlay may already be gone.
        if (_overlay.Exists())
            _overlay.Destroy();
        _overlay = null;
    }

    Vector2 Outwards()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * PCGRandom.Default.NextPercentage());
        // The pieces jump at least a fifth of InitialMove, and the exponent below one favours the
        // outer part. With the default 55, a draw of 0 gives 11, 0.5 about 38 and 1 the full 55.
        var distance = _flight.InitialMove * (0.2f + 0.8f * MathF.Pow(PCGRandom.Default.NextPercentage(), 0.7f));
        return new Vector2(cos, sin) * distance;
    }
}

/// <summary>The flying pieces' part of a claim.</summary>
public sealed record ProjectileAnimationModel
{
    /// <summary>
    /// Spaces the launches towards the counter: piece i waits i + 1 times this.
    /// </summary>
    public float DelayBetweenItems { get; init; } = 0.1f;

    public float Duration { get; init; } = 0.4f;

    /// <summary>
    /// Spread also waits this long after adding each piece, so the burst takes longer with more
    /// pieces.
    /// </summary>
    public float DelayBetweenInitialItems { get; init; } = 0.1f;

    /// <summary>How far the pieces jump out of the reward at first.</summary>
    public float InitialMove { get; init; } = 55;

    public float InitialMoveDuration { get; init; } = 0.25f;

    /// <summary>How long they hang there before the first one leaves.</summary>
    public float Rest { get; init; } = 0.1f;
}
