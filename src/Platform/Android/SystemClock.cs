using System;

namespace Tervin.Platform.Android;

sealed class SystemClock
{
    /// <summary>Milliseconds since the computer was started.</summary>
    public static long ElapsedRealtime() => Environment.TickCount64;
}
