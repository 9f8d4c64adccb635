using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

/// <summary>The time that timers go by.</summary>
public sealed class ComputerClock : ITimerProvider
{
    public DateTime Now => Clock.Now;

    public bool IsServerTime => false;
}
