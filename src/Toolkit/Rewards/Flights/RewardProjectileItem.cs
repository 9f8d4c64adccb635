/*
 * Carries one piece of a reward from its item to a counter. The icon starts out transparent,
 * DoInitialMove shifts the piece and fades it in, and Launch then hangs it under the counter's
 * icon and flies it there. Once landed, the piece reports its chunk and destroys itself, so each
 * piece serves one flight.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Tervin.Trellan.Rewards;

/// <summary>A piece of a reward that flies to its counter.</summary>
public sealed class RewardProjectileItem : Component
{
    static readonly Vector2 CurvePull = new(100);

    public Picture Icon { get; set; } = null!;

    public void SetIcon(IPictureSource? icon) => Icon.Source = icon;

    /// <summary>Draws the piece above whatever it flies over.</summary>
    public void SetSortingOrder(int sortingOrder)
    {
        var canvas = Get<Canvas>() ?? Add<Canvas>();
        // The order counts only while the canvas has an order of its own.
        canvas.HasOwnOrder = true;
        canvas.Order = sortingOrder;
    }

    /// <summary>The piece jumps out of its reward.</summary>
    public void DoInitialMove(Vector2 moveAmount, float duration, float moveDelay)
    {
        Transform.MoveTo(Transform.AnchoredPosition + moveAmount, duration).After(moveDelay);
        Icon.FadeTo(1, duration).After(moveDelay);
    }

    /// <summary>The piece flies to a counter's icon and takes its size.</summary>
    public Tween Launch(Transform parent, float duration, int chunkAmount, float initialDelay, float finalRotation, Action<int>? onLanded)
    {
        Object.SetParent(parent.Object);
        // Read after the change of parent, because the path is measured in the new parent and ends
        // at its zero point.
        var start = Transform.AnchoredPosition;
        // The middle point is half the start plus the pull: a start of (200, -300) gives (200,
        // -50).
        var path = new Bend(start, start / 2 + CurvePull, Vector2.Zero);
        var flight = Tweens.Sequence()
            .Insert(initialDelay, Tweens.Number(0, 1, duration, share => Transform.AnchoredPosition = path.At(share)).With(Eases.InOutQuad))
            .Insert(initialDelay, Transform.ScaleTo(parent.Scale, duration).With(Eases.InOutQuad))
            .Insert(initialDelay, Transform.ResizeTo(parent.Size, duration).With(Eases.InOutQuad))
            .Insert(initialDelay, Transform.TurnTo(finalRotation, duration).With(Eases.InOutQuad))
            .Call(() =>
            {
                // The chunk is reported while the piece still exists; destroying it comes last.
                onLanded?.Invoke(chunkAmount);
                Object.Destroy();
            });
        return flight.TiedTo(Object);
    }

    protected override void OnCreated() => Icon.Color = Icon.Color.WithAlpha(0);
}
