using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

/// <summary>Lets the framework's timers go by the game's clock.</summary>
public sealed class DateTimeAPITimerProvider : ITimerProvider
{
    public DateTime Now => DateTimeAPI.Now;

    public bool IsServerTime => DateTimeAPI.IsServerBased;
}
