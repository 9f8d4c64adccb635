using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Boosters.Offer;

/// <summary>Coins for a video, and the seconds that the offer stays.</summary>
public sealed class InGameRewardedView : Component
{
    const float SlideOffset = 60;

    Tween? _shakeTween;

    public Button Button { get; internal set; } = null!;

    internal Caption Seconds { get; set; } = null!;

    internal Group Stand { get; set; } = null!;

    /// <summary>From 0, below its place and not to be seen, to 1.</summary>
    public void Rise(float progress)
    {
        var eased = progress * progress * (3 - 2 * progress);
        Stand.Alpha = eased;
        Stand.Transform.AnchoredPosition = new Vector2(0, (eased - 1) * SlideOffset);
    }

    public void SetTimerSeconds(int seconds) => Seconds.Text = $"{seconds}";

    public void PlayShake()
    {
        _shakeTween?.Complete();
        _shakeTween = Stand.Transform.PunchScale(0.1f, 0.35f, vibrato: 1).With(Eases.InSine);
    }

    public sealed class Pool : ObjectPool<InGameRewardedView>;
}
