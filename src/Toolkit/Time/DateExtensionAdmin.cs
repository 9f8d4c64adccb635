using System;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>Lets testers move the game's clock.</summary>
public sealed class DateExtensionAdmin
{
    static TimeSpan Offset => DateExtension.TimeTravelled;

    [AdminValue("TimeTravel/Days")]
    public int Days
    {
        get => Offset.Days;
        set => ApplyOverride(value, Hours, Minutes);
    }

    [AdminValue("TimeTravel/Hours")]
    public int Hours
    {
        get => Offset.Hours;
        set => ApplyOverride(Days, value, Minutes);
    }

    [AdminValue("TimeTravel/Minutes")]
    public int Minutes
    {
        get => Offset.Minutes;
        set => ApplyOverride(Days, Hours, value);
    }

    [AdminMethod("TimeTravel/Reset")]
    public void Reset() => DateExtension.ResetTimeTravel();

    static void ApplyOverride(int days, int hours, int minutes)
    {
        var delta = new TimeSpan(days, hours, minutes, 0) - Offset;
        if (delta != TimeSpan.Zero)
            DateExtension.TimeTravel(delta);
    }
}
