using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Tervin.Trellan.Overlay;

/// <summary>A card above all scenes and their popups. The game waits beneath it, and hears no key.</summary>
public sealed class OverlayCard : Component, IOverlayCard
{
    Hold _hold = null!;
    Presence _presence = null!;
    bool _isLeaving;

    /// <summary>What Escape does; nothing where there is no way but the buttons.</summary>
    public Action? Escaped { get; set; }

    /// <summary>Covers the screen from the given one of the <see cref="General.DrawingLayers"/>.</summary>
    public void Cover(short layer)
    {
        Transform.Fill();
        Add<Canvas>().Layer = layer;
        _hold = Add<Hold>();
    }

    public void Leave()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        // One answer is enough.
        Get<Canvas>()!.IsHittable = false;
        Selection.Clear();
        // The game waits until the card has gone, so that a second click does not reach what lies below.
        var motion = Object.GetInChildren<AnimatedView>()!;
        // Another page may have come than the one that goes.
        motion.Come(1);
        _presence.Leave();
        Play(1, 0, motion.ClosingDuration, share =>
        {
            motion.Leave(share);
            _presence.HideCards(share);
        }).OnComplete(Object.Destroy);
    }

    protected override void OnEnabled()
    {
        var motion = Object.GetInChildren<AnimatedView>()!;
        motion.Come(0);
        // What one card has hidden stays so when the next one follows.
        var hidden = Foreground.Cover;
        _presence = Foreground.Expect(Object);
        var arrival = new Arrival(Get<Group>() ?? Add<Group>());
        arrival.Begin();
        Play(0, 1, motion.OpeningDuration, share =>
        {
            motion.Come(share);
            _presence.HideCards(MathF.Max(share, hidden));
        }).OnComplete(() =>
        {
            _presence.Stand();
            arrival.Rest();
        });
    }

    protected override void OnDisabled() => _presence.End();

    protected override void OnUpdate()
    {
        if (!_isLeaving && _hold.IsPressed(Key.Escape))
            Escaped?.Invoke();
    }

    Tween Play(float from, float to, double seconds, Action<float> show) => Tweens.Number(from, to, seconds, show).InRealTime().TiedTo(Object);
}
