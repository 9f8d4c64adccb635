/*
 * Keeps the processor time and the clock time of the last call and compares the next call with
 * them. The first call after creation or Reset has nothing to compare with, so it returns false
 * with 0 percent and only sets the starting point.
 */
using System;
using Tervin.Platform.Android;

namespace Tervin.Quassel.Tools;

/// <summary>Measures the program's share of a phone's processor between two questions.</summary>
sealed class CpuUtilizationProviderAndroid : BaseCpuUtilizationProvider
{
    readonly JavaObject _processClass = JavaObject.Class("android.os.Process");
    readonly JavaObject _systemClockClass = JavaObject.Class("android.os.SystemClock");
    (long Worked, long Passed)? _last;

    public override void Reset() => _last = null;

    public override bool TryGetCpuUtilization(out float cpuPercent)
    {
        var now = (Worked: _processClass.Call<long>("getElapsedCpuTime"), Passed: _systemClockClass.Call<long>("elapsedRealtime"));
        var last = _last ?? now;
        _last = now;
        cpuPercent = PercentOf(now.Worked - last.Worked, now.Passed - last.Passed, Environment.ProcessorCount);
        return now.Passed > last.Passed;
    }

    public override void Dispose()
    {
        _processClass.Dispose();
        _systemClockClass.Dispose();
    }

    /// <summary>
    /// The share is of all cores together: 300 ms of work in 1000 ms on 8 cores is 3.75 percent.
    /// </summary>
    internal static float PercentOf(long worked, long passed, int cores) => passed > 0 ? Math.Clamp(worked / ((float)passed * cores) * 100, 0, 100) : 0;
}
