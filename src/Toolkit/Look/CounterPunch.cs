/*
 * Plays a short scale jump on an icon and a text, either of which may be null. Play replaces a
 * running jump with a new, slightly larger one; Stop ends it and puts both back to scale 1.
 */
using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Something has arrived at a counter: icon and number jump towards the player, the more so when things come fast.</summary>
public sealed class CounterPunch(Transform? icon, Transform? text, SceneObject? link)
{
    const double UP_SECONDS = 0.09;
    const double SETTLE_SECONDS = 0.16;
    const float ICON_PUNCH_MAX = 1.2f;
    const float TEXT_PUNCH_MAX = 1.25f;
    const float RETRIGGER_STEP = 0.05f;
    const float RETRIGGER_CAP = 0.1f;

    Sequence? _punch;
    float _bonus;

    /// <summary>Lets the counter change, and jump.</summary>
    public void Play(Action? applyCount)
    {
        // Must be read before the kill below, which ends the old jump. Quick repeats add 0, 0.05,
        // then 0.1 at most, so the icon peaks at 1.2, 1.25 and 1.3.
        _bonus = _punch is { IsAlive: true } ? MathF.Min(_bonus + RETRIGGER_STEP, RETRIGGER_CAP) : 0;
        _punch?.Kill();
        applyCount?.Invoke();

        _punch = Tweens.Sequence();
        if (link != null)
            _punch.TiedTo(link);
        Jump(icon, ICON_PUNCH_MAX + _bonus);
        Jump(text, TEXT_PUNCH_MAX + _bonus);
    }

    public void Stop()
    {
        _punch?.Kill();
        _bonus = 0;
        Settle(icon);
        Settle(text);
    }

    void Jump(Transform? piece, float size)
    {
        if (piece == null)
            return;
        // Both pieces start at 0 and so jump together, ending after 0.25 seconds.
        _punch!.Insert(0, piece.ScaleTo(size, UP_SECONDS).With(Eases.OutQuad));
        _punch.Insert(UP_SECONDS, piece.ScaleTo(1, SETTLE_SECONDS).With(Eases.OutBack));
    }

    static void Settle(Transform? piece)
    {
        if (piece != null)
            piece.Scale = System.Numerics.Vector3.One;
    }
}
