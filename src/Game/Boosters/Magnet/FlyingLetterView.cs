using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>A letter that trembles, tears itself off the board and flies into the magnet.</summary>
public sealed class FlyingLetterView : Component, IDespawnable
{
    /// <summary>From the moment it begins to tremble until it is gone.</summary>
    public const float Duration = Tremble + Flight;

    const float Tremble = 0.15f;
    const float Flight = 0.45f;
    const float ArrivalScale = 0.1f;

    Sequence? _way;

    public Label Letter { get; internal set; } = null!;

    /// <param name="template">The letter on the board, which this one looks like.</param>
    /// <param name="magnet">Where it flies to.</param>
    /// <param name="delay">How long it stays where it is.</param>
    public void Bind(Label template, Transform magnet, float delay)
    {
        Letter.Text = template.Text;
        Letter.Style = template.Style with { Color = Palette.Ink };
        Transform.Scale = Vector3.One;
        Letter.Transform.AnchoredPosition = Vector2.Zero;
        _way = Tweens.Sequence();
        _way.Insert(delay, Letter.Transform.Shake(new Vector2(3), Tremble, vibrato: 20));
        _way.Insert(delay + Tremble, Transform.MoveInWorldTo(magnet.Position, Flight).With(Eases.InSine));
        _way.Insert(delay + Tremble, Transform.ScaleTo(ArrivalScale, Flight).With(Eases.InSine));
        _way.OnComplete(() => Object.Active = false);
        _way.TiedTo(Object);
    }

    public void OnDespawn() => _way?.Kill();

    public sealed class Pool : ObjectPool<FlyingLetterView>;
}
