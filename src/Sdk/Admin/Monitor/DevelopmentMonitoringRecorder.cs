/*
 * Gathers per-frame measurements between StartRecording and StopRecording and condenses them into
 * LastResult. The panel's coroutine feeds one snapshot per frame for as long as IsRecording holds.
 * The recording ends either by StopRecording from outside or inside FeedSnapshot once the duration
 * has passed, which also ends the coroutine's loop. LastResult survives a new start and is
 * replaced only when that recording stops.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Measures every frame for a while.</summary>
sealed class DevelopmentMonitoringRecorder
{
    /// <summary>
    /// Kept one by one, in milliseconds, because the slowest hundredth can be found only once all
    /// frames are known.
    /// </summary>
    readonly List<float> _frameTimes = [];
    double _startTime;
    float _duration;
    MeasuredValue _cpuFrameMs;
    MeasuredValue _gpuFrameMs;
    MeasuredValue _cpuUtilization;
    MeasuredValue _drawCalls;
    MeasuredValue _powerWatts;
    MeasuredValue _cpuTemp;

    public bool IsRecording { get; private set; }

    /// <summary>The latest whole recording.</summary>
    public DevelopmentMonitoringRecordingResult? LastResult { get; private set; }

    public float RemainingSeconds => IsRecording ? Math.Max(0, _duration - Elapsed) : 0;

    float Elapsed => (float)(Clock.RealTime - _startTime);

    public void StartRecording(float durationSeconds)
    {
        IsRecording = true;
        (_startTime, _duration) = (Clock.RealTime, durationSeconds);
        _frameTimes.Clear();
        // Without this the values of the previous recording would run into the new one.
        _cpuFrameMs = _gpuFrameMs = _cpuUtilization = _drawCalls = _powerWatts = _cpuTemp = default;
    }

    /// <summary>Takes in a frame, or ends the recording when its time is up.</summary>
    public void FeedSnapshot(in DevelopmentMonitoringTelemetrySnapshot snapshot)
    {
        if (!IsRecording)
            return;
        // The snapshot that arrives after the time is up is not counted.
        if (Elapsed >= _duration)
        {
            StopRecording();
            return;
        }
        _frameTimes.Add(snapshot.Frame.CpuFrameMs);
        _cpuFrameMs = _cpuFrameMs.With(snapshot.Frame.CpuFrameMs);
        _gpuFrameMs = _gpuFrameMs.With(snapshot.Frame.GpuFrameMs);
        _drawCalls = _drawCalls.With(snapshot.Frame.DrawCalls);
        _cpuUtilization = _cpuUtilization.With(snapshot.CpuUtilizationPercent);
        _powerWatts = _powerWatts.With(snapshot.Environment.Power.Watts);
        _cpuTemp = _cpuTemp.With(snapshot.Environment.Thermal.CpuTemperatureCelsius);
    }

    public void StopRecording()
    {
        // A second stop would otherwise replace the result with one whose duration had grown while
        // its samples had not.
        if (!IsRecording)
            return;
        IsRecording = false;
        // Elapsed still runs after IsRecording is cleared, as it depends only on the start time.
        // The lower bound of 0.001 seconds keeps the average finite when a recording is stopped at
        // once.
        LastResult = new DevelopmentMonitoringRecordingResult
        {
            DurationSeconds = Elapsed,
            SampleCount = _frameTimes.Count,
            AvgFps = _frameTimes.Count / Math.Max(Elapsed, 0.001f),
            OnePercentLowFps = OnePercentLow(),
            CpuFrameMs = _cpuFrameMs,
            GpuFrameMs = _gpuFrameMs,
            CpuUtilization = _cpuUtilization,
            DrawCalls = _drawCalls,
            PowerWatts = _powerWatts,
            CpuTemp = _cpuTemp,
        };
    }

    float OnePercentLow()
    {
        if (_frameTimes.Count <= 1)
            return 0;
        // Rounded up, so at least one frame is taken: 250 frames give the 3 slowest. If those
        // average 40 ms, the result is 1000 / 40 = 25 FPS.
        var slowest = _frameTimes.OrderDescending().Take((int)MathF.Ceiling(_frameTimes.Count * 0.01f)).Average();
        return slowest > 0 ? 1000 / slowest : 0;
    }
}
