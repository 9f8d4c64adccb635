/*
 * Pulls the lanterns that the celebration left in the registry into the middle of the target, each
 * with a flash, and starts the target's fill once. Receive has its turn in the completion stream
 * and ends it at once; the flights go on afterwards in real time. Each lantern is first lifted to
 * the target's canvas, then pulled, and goes back to its pool when it arrives.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;

namespace Velk.LevelEnd;

/// <summary>Calls the lanterns in. The first one to arrive lets the progress move on.</summary>
public sealed class EndGameGlowReceiver : IInitializable, IDismissible
{
    const double PRE_PULL_IDLE_DELAY = 0.6;
    const double STAGGER_PER_GLOW = 0.03;
    const float PULL_DURATION = 0.6f;
    const float FILL_DURATION = 0.8f;
    const float FLASH_DURATION = 0.25f;

    /// <summary>From flash to flash, so that the rays of each find room between those of the others.</summary>
    const float FlashTurn = 44.5f;

    [Resolve] readonly IGlowTarget _target = null!;
    [Resolve] readonly EndGameGlowRegistry _registry = null!;
    [Resolve] readonly HighlightFlash.Pool _flashes = null!;
    [Resolve] readonly EndGameGlow.Pool _glows = null!;

    /// <summary>
    /// Never set back, so later arrivals do not start the fill again.
    /// </summary>
    bool _isFilling;

    public void Initialize() => this.FollowStream<LevelCompletedStream>(Receive, LevelCompletedStream.Order.ProgressFill);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(Receive);

    void Receive(LevelCompletedStream stream)
    {
        if (_target.CenterTarget is { } center)
            Pull(center);
        // Reached with or without a target, so the level's end never waits for the flights.
        stream.End();
    }

    void Pull(Transform center)
    {
        // Copied before the clear, since All shows the registry's own list and would then be
        // empty.
        var glows = _registry.All.ToArray();
        _registry.Clear();
        // With no lantern there is no arrival to start the fill, so time does it.
        if (glows.Length == 0)
            Tweens.Call(PRE_PULL_IDLE_DELAY, Fill).InRealTime().TiedTo(center.Object);
        for (var i = 0; i < glows.Length; i++)
        {
            var glow = glows[i];
            // Out of the dusk, so that it flies before the poster and not behind it.
            if (glow.Exists())
                glow.LiftTo(_target.canvas.Object);
            var turn = i * FlashTurn;
            // The third lantern (i = 2) leaves after 0.66 s and arrives at 1.26 s, its flash
            // turned by 89 degrees.
            Tweens.Call(PRE_PULL_IDLE_DELAY + i * STAGGER_PER_GLOW, () => Pull(glow, center, turn)).InRealTime().TiedTo(center.Object);
        }
    }

    void Pull(EndGameGlow glow, Transform center, float turn)
    {
        // Asked again, for the lantern may have gone while it waited for its turn.
        if (!glow.Exists())
            return;
        glow.PullTo(center.Position, PULL_DURATION, () =>
        {
            Flash(glow.Color, center, turn);
            Fill();
            // Comes last: the flash needs the lantern's colour, and once back in the pool it may
            // be given out again.
            _glows.Despawn(glow);
        });
    }

    void Flash(Color color, Transform center, float turn)
    {
        var flash = _flashes.Spawn(_target.FlashLayer);
        flash.Transform.Position = center.Position;
        flash.Transform.Angles = new(0, 0, turn);
        flash.Play(color, FLASH_DURATION, () => _flashes.Despawn(flash));
    }

    void Fill()
    {
        if (_isFilling)
            return;
        _isFilling = true;
        _target.AnimateProgressFill(FILL_DURATION);
    }
}
