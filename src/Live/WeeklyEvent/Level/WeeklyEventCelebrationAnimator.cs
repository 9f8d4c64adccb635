/*
 * Flies a copy of a word's picture to the counter, then lets the counter jump and take the new
 * number. Play builds the copy and one sequence that moves, scales and finally removes it; the
 * sound and the follow-up come in as callbacks. _flight and _clone belong to the latest flight, so
 * Play and Stop both go through CleanUp first.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.WeeklyEvent;

/// <summary>Lets a find fly from its word to the counter, which jumps when it lands.</summary>
/// <param name="counterView">The counter.</param>
/// <param name="flightParent">What it flies over.</param>
public sealed class WeeklyEventCelebrationAnimator(WeeklyEventItemCounterView counterView, Transform flightParent)
{
    const float FLIGHT_DURATION = 0.5f;
    const float CLONE_SCALE_MAX = 1.2f;
    const float CLONE_SCALE_END = 0.666f;

    readonly CounterPunch _punch = new(counterView.ItemIcon.Transform, counterView.CounterText.Transform, counterView.Object);
    Sequence? _flight;
    Picture? _clone;

    /// <summary>Plays one flight; one that is still under way ends at once.</summary>
    public void Play(Picture sourceAddon, int newCount, Action playSfx, Action onComplete)
    {
        CleanUp();
        var clone = _clone = new Ui(flightParent.Object).Add<Picture>("WeeklyItemFlightClone");
        clone.Source = sourceAddon.Source;
        clone.KeepsAspect = true;
        clone.IsHittable = false;
        clone.Transform.SizeDelta = sourceAddon.Transform.Size;

        var (from, to) = (sourceAddon.Transform.Position, counterView.ItemIcon.Transform.Position);
        const float half = FLIGHT_DURATION / 2;
        // The copy grows to 1.2 by 0.25 s and shrinks to 0.666 by 0.5 s, when it lands; onComplete
        // follows at 0.75 s. The source must carry a CurvePathBehaviour.
        _flight = Tweens.Sequence()
            .Insert(0, sourceAddon.Get<CurvePathBehaviour>()!.MoveAlong(
                clone.Transform, new Vector2(from.X, from.Y), new Vector2(to.X, to.Y), FLIGHT_DURATION, ease: Eases.InOutSine)!)
            .Insert(0, clone.Transform.ScaleTo(CLONE_SCALE_MAX, half))
            .Insert(half, clone.Transform.ScaleTo(CLONE_SCALE_END, half).With(Eases.InQuad))
            .Call(FLIGHT_DURATION, () =>
            {
                RemoveClone();
                playSfx();
                // The count is a total, not a step, so a later flight shows the right number even
                // if an earlier one was cut short.
                _punch.Play(() => counterView.SetCount(newCount));
            })
            .Call(1.5 * FLIGHT_DURATION, onComplete);
        _flight.TiedTo(flightParent.Object);
    }

    public void Stop()
    {
        CleanUp();
        _punch.Stop();
    }

    void CleanUp()
    {
        _flight?.Kill();
        RemoveClone();
    }

    void RemoveClone()
    {
        // After a landing the copy is already gone, so CleanUp may find nothing to destroy.
        if (_clone.Exists())
            _clone.Object.Destroy();
        _clone = null;
    }
}
