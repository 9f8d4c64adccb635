using System;
using Tervin.Engine;

namespace Velk.Modes.Bonus;

/// <summary>The clock's colour turns from green to orange-red as the time passes.</summary>
public static class BonusTimerHue
{
    const float HUE_RED = 0.04061111f;
    const float HUE_GREEN = 0.28425f;
    const float VALUE = 197 / 255f;

    /// <summary>The full colour for the share of time that is left.</summary>
    public static Color At(float ratio)
    {
        // In this part of the circle blue is absent, and one of the others is full.
        var sector = float.Lerp(HUE_RED, HUE_GREEN, ratio) * 6;
        return new Color(Math.Clamp(2 - sector, 0, 1) * VALUE, Math.Clamp(sector, 0, 1) * VALUE, 0);
    }
}
