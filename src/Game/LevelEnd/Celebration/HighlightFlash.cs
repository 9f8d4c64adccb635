/*
 * Plays one pooled flash: it lights up and grows, its rays fade, and the callback lets the owner
 * take it back.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.Pool;

namespace Velk.LevelEnd;

/// <summary>A short gleam where a lantern goes in.</summary>
public sealed class HighlightFlash : Component
{
    const float Brightness = 0.6f;

    Sequence? _playing;

    public Picture Image { get; set; } = null!;

    public void Play(Color color, float duration, Action? onComplete)
    {
        _playing?.Kill();
        // Colour and scale are set anew, since a flash from the pool still has those with which it
        // last ended.
        Image.Color = color.WithAlpha(0);
        Transform.Scale = new(0.5f, 0.5f, 1);
        _playing = Tweens.Sequence()
            .Append(Image.TintTo(color.WithAlpha(Brightness), duration / 2))
            .Join(Transform.ScaleTo(1.2f, duration))
            .Append(Image.FadeTo(0, duration / 2));
        _playing.TiedTo(Object, WhenDisabled.Kill).OnComplete(() => onComplete?.Invoke());
    }

    public sealed class Pool : ObjectPool<HighlightFlash>;
}
