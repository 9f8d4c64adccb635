/*
 * Counts an ad's seconds down in real time, as a shrinking ring with a number in it. Add builds
 * the pieces and shows the full time; OnUpdate lowers it and, once it is used up, removes the
 * object and calls the action it was given.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.StandIns;

/// <summary>The seconds that an ad lasts, in its upper right corner. They stand still while the window is put aside.</summary>
sealed class Countdown : Component
{
    const float Size = 38;

    static readonly TextStyle Number = new() { Size = 17, Weight = 800, Color = Palette.Ink };

    float _seconds;
    float _left;
    Shape _ring = null!;
    Label _number = null!;
    Action _over = null!;

    public static Countdown Add(Ui ui, float seconds, Action over)
    {
        var countdown = ui.Add<Countdown>().FromCorner(329, 44);
        countdown._seconds = countdown._left = seconds;
        countdown._over = over;
        ui = new Ui(countdown.Object);
        // The pale circle stays whole beneath the dark ring, so the time already gone remains
        // visible.
        ui.Form(Color.Clear, Size, Size, Size / 2).Stroke = new Stroke(CoverPieces.Line, 3);
        countdown._ring = ui.Form(Color.Clear, Size, Size, Size / 2);
        countdown._ring.Stroke = new Stroke(Palette.Ink, 3);
        countdown._ring.FillDirection = FillDirection.Clockwise;
        countdown._number = ui.Text("", Number);
        countdown.Show();
        return countdown;
    }

    protected override void OnUpdate()
    {
        if (App.IsPaused)
            return;
        _left -= Clock.RealDelta;
        if (_left > 0)
        {
            Show();
            return;
        }
        Object.Destroy();
        // Switched off before the call, so that no later update gets to _over a second time.
        Enabled = false;
        _over();
    }

    void Show()
    {
        // The full time is the divisor and must be above zero. With 2 of 5 seconds left the ring
        // is filled to 0.4.
        _ring.FillAmount = _left / _seconds;
        // Rounded up, so 4.2 seconds read as 5, and 0 doesn't appear while time is left.
        _number.Text = $"{MathF.Ceiling(_left)}";
    }
}
