using System;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Board.Praise;

/// <summary>A ribbon with a word of praise on the lower edge of the board.</summary>
public sealed class WonderfulBadgeView : Component
{
    const double Delay = 0.4;
    const double EnterDuration = 0.35;
    const double HoldDuration = 0.5;
    const double ExitDuration = 0.22;

    public Ribbon Ribbon { get; internal set; } = null!;

    /// <summary>Grows, stays for a moment and shrinks again.</summary>
    public void PlayAnimation(Action onShown, Action onComplete)
    {
        Ribbon.Transform.Scale = default;
        var animation = Tweens.Sequence()
            .Call(Delay, onShown)
            .Insert(Delay, Ribbon.Transform.ScaleTo(1, EnterDuration).With(Eases.OutBackBy(1.4f)))
            .Wait(HoldDuration)
            .Append(Ribbon.Transform.ScaleTo(0, ExitDuration).With(Eases.Back(1.2f)));
        animation.TiedTo(Object);
        animation.OnComplete(onComplete);
    }

    /// <summary>What the ribbon says, and in which colour.</summary>
    public sealed class Model(ViewController parentViewController, Transform parentTransform, string localizationKey, Color color)
        : ViewModel(parentViewController, parentTransform)
    {
        public string LocalizationKey => localizationKey;

        public Color Color => color;
    }

    public sealed class Pool : ObjectPool<WonderfulBadgeView>;
}
