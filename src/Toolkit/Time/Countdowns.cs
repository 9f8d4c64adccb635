using System;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>Timers that run to the next change of a calendar.</summary>
public static class Countdowns
{
    /// <summary>Lets the owner's timer run to a moment from now on, whatever it ran to before. It ticks as often as its display changes.</summary>
    public static void CountDownTo<TTimer>(this object owner, DateTime end) where TTimer : UpdatingTimer, new()
    {
        owner.StopTimer<TTimer>();
        var timer = new TTimer();
        timer.Setup(end, UpdateType.TwoMostSignificant);
        owner.StartTimer(timer);
    }
}
