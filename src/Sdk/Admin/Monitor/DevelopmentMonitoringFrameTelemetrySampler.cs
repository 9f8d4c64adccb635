using System;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Evens out what the latest frames cost.</summary>
sealed class DevelopmentMonitoringFrameTelemetrySampler
{
    const int RecorderCapacity = 15;
    const float OrdinaryFrameRate = 60;

    readonly (double WorkTime, int Drawings)[] _frames = new (double, int)[RecorderCapacity];
    int _count;

    /// <summary>Takes in the frame that has just ended.</summary>
    public void Record() => _frames[_count++ % RecorderCapacity] = (FrameMeter.WorkTime, FrameMeter.Drawings);

    public DevelopmentMonitoringFrameTelemetrySnapshot Capture()
    {
        var frames = _frames.Take(Math.Min(_count, RecorderCapacity)).ToList();
        var target = FrameMeter.RefreshRate > 0 ? FrameMeter.RefreshRate : OrdinaryFrameRate;
        var work = frames.Count > 0 ? frames.Average(static frame => frame.WorkTime) : 0;
        return new DevelopmentMonitoringFrameTelemetrySnapshot
        {
            TargetFrameRate = target,
            FrameBudgetMs = 1000 / target,
            CpuFrameMs = (float)(work > 0 ? work : Clock.RealDelta) * 1000,
            HasDrawCalls = frames.Count > 0,
            DrawCalls = frames.Count > 0 ? (long)frames.Average(static frame => frame.Drawings) : 0,
        };
    }
}
