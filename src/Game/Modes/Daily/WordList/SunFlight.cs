/*
 * Animates a collected sun from its word to the counter. Play clears the previous flight, creates
 * a fresh picture and builds one sequence for the sun and the counter's icon. Land removes the
 * picture halfway through that sequence, and Stop can end everything early.
 */
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>A collected sun leaves its word, turns once on its way and lands in the counter.</summary>
sealed class SunFlight(DailyWordListView view, DailyWordListAudioSource audio)
{
    const float Duration = 0.5f;
    const float Punch = 0.125f;
    const float Sway = 0.1f;
    const float Size = 16;

    Sequence? _flight;
    Picture? _sun;

    public void Play(Vector2 start, int newCount)
    {
        // One flight at a time: an earlier sun is removed, and an icon caught in mid-swing is set
        // straight before new tweens start from it.
        Stop();
        var icon = view.SunCounter.Icon.Transform;
        _sun = new Ui(view.Object).Icon(Icons.Sun, Size);
        _sun.IsHittable = false;
        var sun = _sun.Transform;
        // The sun flies for 0.5 s, growing in the first half and shrinking in the second. The icon
        // then swells until 0.75 s and rocks until 0.8 s, and the number is written at 0.6 s,
        // during the rocking.
        _flight = Tweens.Sequence()
            .Insert(0, view.SunPath.MoveAlong(sun, start, icon.ToWorld(Vector2.Zero), Duration, ease: Eases.InOutSine)!)
            .Insert(0, sun.ScaleTo(1.6f, Duration / 2).With(Eases.OutQuad))
            .Insert(Duration / 2, sun.ScaleTo(1.25f, Duration / 2).With(Eases.InQuad))
            .Insert(0, sun.TurnBy(-360, Duration).With(Eases.Linear))
            .Call(Duration, Land)
            .Insert(Duration, icon.ScaleTo(1.2f, Punch).With(Eases.OutBack))
            .Insert(Duration + Punch, icon.ScaleTo(1, Punch).With(Eases.InBack))
            .Insert(Duration, icon.TurnTo(8, Sway).With(Eases.InOutSine))
            .Insert(Duration + Sway, icon.TurnTo(-4, Sway).With(Eases.InOutSine))
            .Insert(Duration + 2 * Sway, icon.TurnTo(0, Sway).With(Eases.InOutSine))
            .Call(Duration + Sway, () => view.SunCounter.Text = newCount.ToString(CultureInfo.InvariantCulture));
        _flight.TiedTo(view.Object);
    }

    public void Stop()
    {
        _flight?.Kill();
        _sun?.Object.Destroy();
        _sun = null;
        view.SunCounter.Icon.Transform.Scale = Vector3.One;
        view.SunCounter.Icon.Transform.Angles = Vector3.Zero;
    }

    void Land()
    {
        _sun?.Object.Destroy();
        // Forgotten here, so that a later Stop does not destroy the same picture again.
        _sun = null;
        audio.PlaySunCollected();
    }
}
