using System;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>Lets testers move the game's clock.</summary>
public sealed class DateExtensionAdmin
{
    /// <summary>Minutes; a century. The calendar ends somewhere, and the offset would still be there at the next start.</summary>
    const long Farthest = 100 * 365 * 24 * 60;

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
        var target = Math.Clamp((days * 24L + hours) * 60 + minutes, -Farthest, Farthest);
        var delta = TimeSpan.FromMinutes(target) - Offset;
        if (delta != TimeSpan.Zero)
            DateExtension.TimeTravel(delta);
    }
}
