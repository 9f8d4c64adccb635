using System.Diagnostics;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Reports how long the program took from its first step to its first scene.</summary>
static class LoadTimer
{
    static long _startTime;

    public static void Start() => _startTime = Stopwatch.GetTimestamp();

    public static void Stop() =>
        Analytics.LogEvent("load_time", [new EventParam(Analytics.LEVEL_DURATION_PARAM_KEY, (float)Stopwatch.GetElapsedTime(_startTime).TotalSeconds)]);
}
