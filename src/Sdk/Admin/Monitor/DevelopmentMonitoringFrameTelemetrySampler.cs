/*
 * Keeps the work time and draw count of recent frames in a ring, and averages them on request.
 * Record is meant to run once per frame; Capture only reads, so it can be called at any time
 * without disturbing the ring.
 */
using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Evens out what the latest frames cost.</summary>
sealed class DevelopmentMonitoringFrameTelemetrySampler
{
    const int RecorderCapacity = 15;
    const float OrdinaryFrameRate = 60;

    /// <summary>
    /// The 16th frame goes to slot 0 again, over the first.
    /// </summary>
    readonly (double WorkTime, int Drawings)[] _frames = new (double, int)[RecorderCapacity];

    /// <summary>Since the start; only the latest are kept.</summary>
    long _count;

    /// <summary>Takes in the frame that has just ended.</summary>
    public void Record() => _frames[_count++ % RecorderCapacity] = (FrameMeter.WorkTime, FrameMeter.Drawings);

    public DevelopmentMonitoringFrameTelemetrySnapshot Capture()
    {
        var target = FrameMeter.RefreshRate > 0 ? FrameMeter.RefreshRate : OrdinaryFrameRate;
        // Before the ring is full, only the filled slots count. With none, the loop is skipped and
        // the frame time comes from Clock.RealDelta.
        var kept = (int)Math.Min(_count, RecorderCapacity);
        var (workTime, drawings) = (0.0, 0L);
        for (var i = 0; i < kept; i++)
        {
            workTime += _frames[i].WorkTime / kept;
            drawings += _frames[i].Drawings;
        }
        return new DevelopmentMonitoringFrameTelemetrySnapshot
        {
            TargetFrameRate = target,
            FrameBudgetMs = 1000 / target,
            CpuFrameMs = (float)(workTime > 0 ? workTime : Clock.RealDelta) * 1000,
            HasDrawCalls = kept > 0,
            DrawCalls = kept > 0 ? drawings / kept : 0,
        };
    }
}
