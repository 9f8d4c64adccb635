/*
 * Holds the figures of one finished recording and writes them as a text summary. The recorder
 * fills it once on stopping, and its properties can't be set afterwards. FormatSummary's layout is
 * also read by code: the panel splits the text into lines, names and values again.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>What a recording has measured, from its first frame to its last.</summary>
sealed record DevelopmentMonitoringRecordingResult
{
    public float DurationSeconds { get; init; }

    public int SampleCount { get; init; }

    public float AvgFps { get; init; }

    /// <summary>The frame rate if all frames were as slow as the slowest hundredth.</summary>
    public float OnePercentLowFps { get; init; }

    public MeasuredValue CpuFrameMs { get; init; }

    public MeasuredValue GpuFrameMs { get; init; }

    public MeasuredValue CpuUtilization { get; init; }

    public MeasuredValue DrawCalls { get; init; }

    public MeasuredValue PowerWatts { get; init; }

    public MeasuredValue CpuTemp { get; init; }

    /// <summary>
    /// Rounded before it is split, so the seconds never show as 60: 119.6 becomes 120 and reads "2m
    /// 0s".
    /// </summary>
    string Duration => DurationSeconds >= 60
        ? $"{MathF.Floor(MathF.Round(DurationSeconds) / 60)}m {MathF.Round(DurationSeconds) % 60}s"
        : $"{MathF.Round(DurationSeconds, 1)}s";

    /// <summary>
    /// The panel's Cut takes the text before the first colon as the name and splits the rest at
    /// double spaces. Each line needs a colon, or Cut throws, and a value may hold single spaces
    /// only.
    /// </summary>
    public string FormatSummary()
    {
        var lines = new List<string>
        {
            $"Recording: {Duration} | {SampleCount} samples",
            $"FPS:        avg {Fixed(AvgFps, 1)}  1% low {Fixed(OnePercentLowFps, 1)}",
            $"CPU frame:  avg {Fixed(CpuFrameMs.Average, 1)} ms  max {Fixed(CpuFrameMs.Max, 1)} ms",
            $"GPU frame:  avg {Fixed(GpuFrameMs.Average, 1)} ms  max {Fixed(GpuFrameMs.Max, 1)} ms",
        };
        // From here on, a value whose maximum is not above 0 gets no line; the frame times above
        // are listed even at 0.
        if (CpuUtilization.Max > 0)
            lines.Add($"CPU util:   avg {Fixed(CpuUtilization.Average, 0)}%  max {Fixed(CpuUtilization.Max, 0)}%");
        // Draw calls are whole numbers, so the average loses its fraction: 120.8 reads 120.
        if (DrawCalls.Max > 0)
            lines.Add($"Draw calls: avg {MathF.Truncate(DrawCalls.Average)}  max {DrawCalls.Max}");
        if (PowerWatts.Max > 0)
            lines.Add($"Power:      avg {Fixed(PowerWatts.Average, 2)} W  max {Fixed(PowerWatts.Max, 2)} W");
        if (CpuTemp.Max > 0)
            lines.Add($"Temp:       avg {Fixed(CpuTemp.Average, 1)} C  max {Fixed(CpuTemp.Max, 1)} C");
        return string.Join(Environment.NewLine, lines);
    }

    static string Fixed(float value, int decimals) => DevelopmentMonitoringPanelPresenter.Fixed(value, decimals);
}
