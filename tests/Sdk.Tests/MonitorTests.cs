/*
 * Checks the development monitor: the wording of its panel, the battery drain it works out, and
 * the summary of a recording. The wording tests fill in snapshots or results by hand, so they need
 * no running program. The drain and the recording depend on passing time and use a ProgramRun to
 * move it on.
 */
using System;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class MonitorTests
{
    [Fact]
    public void What_was_measured_is_said_in_words()
    {
        // The 150 percent is cut to 100, and the frame load is 12.34 / 16.666, about 74 percent.
        // No GPU values are given, so the panel has to say that they are missing instead of
        // showing zeros.
        var snapshot = new DevelopmentMonitoringTelemetrySnapshot
        {
            Frame = new() { TargetFrameRate = 60, FrameBudgetMs = 16.666f, CpuFrameMs = 12.34f, HasDrawCalls = true, DrawCalls = 42 },
            HasCpuUtilization = true,
            CpuUtilizationPercent = 150,
            Environment = new()
            {
                Battery = new() { IsAvailable = true, LevelPercent = 81, StatusText = "Discharging", HasDischargeRate = true, DischargeRatePerHour = 10 },
                Power = new() { Mode = DevelopmentMonitoringPowerMode.LiveReadingDischarging, Watts = 2.05f, HasCurrentMilliAmps = true, CurrentMilliAmps = 1234.5f },
                Thermal = new() { Mode = DevelopmentMonitoringThermalMode.DeviceTemperature, CpuTemperatureCelsius = 31.2f, GpuTemperatureCelsius = 30 },
            },
        };

        var state = DevelopmentMonitoringPanelPresenter.CreateRenderState(snapshot);

        Assert.Equal("CPU utilization: 100% | frame load 74%", state.CpuText);
        Assert.Equal("GPU utilization: unavailable", state.GpuText);
        Assert.Equal("Frame timing: CPU 12.3 ms | GPU n/a ms | budget 16.7 ms", state.FrameText);
        Assert.Equal("Power consumption: 2.05 W | 1234 mA | discharging", state.PowerText);
        Assert.Equal("Battery: 81% | Discharging | 10.0 %/h drain", state.BatteryText);
        Assert.Equal("Thermal: CPU 31.2 C | GPU 30.0 C", state.ThermalText);
    }

    [Fact]
    public void The_drain_is_measured_from_one_level_of_the_battery_to_the_next()
    {
        using var run = new ProgramRun();
        using var telemetry = new DevelopmentMonitoringBatteryTelemetry();
        Assert.Equal(0, RateAt(0.9f));
        run.Host.Run(360);
        // One percent lost in 360 seconds, a tenth of an hour, makes 10 percent an hour. The first
        // reading has nothing to compare with and gives 0.
        Assert.Equal(10, RateAt(0.89f), tolerance: 0.1);
        run.Host.Run(60);
        // A level that stays the same keeps the last rate; a rising one, as below, sets it back to
        // 0.
        Assert.Equal(10, RateAt(0.89f), tolerance: 0.1);
        Assert.Equal(0, RateAt(0.95f));

        float RateAt(float level)
        {
            run.Host.Services.Battery = level;
            return telemetry.Refresh().Battery.DischargeRatePerHour;
        }
    }

    [Fact]
    public void A_recording_ends_by_itself_and_tells_averages_and_extremes()
    {
        using var run = new ProgramRun();
        var recorder = new DevelopmentMonitoringRecorder();
        recorder.StartRecording(2);
        // The recorder alone ends this loop, once its 2 seconds are over. Each pass feeds one
        // snapshot and then lets one frame go by.
        for (var frame = 0; recorder.IsRecording; frame++)
        {
            recorder.FeedSnapshot(new() { Frame = new() { CpuFrameMs = frame == 50 ? 50 : 5, DrawCalls = 40 } });
            run.Host.Frames();
        }

        var lines = recorder.LastResult!.FormatSummary().Split(Environment.NewLine);

        Assert.StartsWith("Recording: 2s | 12", lines[0]);
        // The average comes from the frames per second, not from the 5 ms of CPU time. The low
        // value is 1000 / 27.5, where 27.5 ms is the mean of the two longest CPU times, 50 and 5.
        Assert.Equal("FPS:        avg 60.0  1% low 36.4", lines[1]);
        // One frame of 50 ms among about 120 of 5 ms lifts the average to about 5.4.
        Assert.Equal("CPU frame:  avg 5.4 ms  max 50.0 ms", lines[2]);
        Assert.Equal("Draw calls: avg 40  max 40", lines[^1]);
    }

    /// <summary>
    /// Seconds are rounded before they are split into minutes: 119.6 becomes 120 and so "2m 0s",
    /// not "1m 60s".
    /// </summary>
    [Theory]
    [InlineData(30, "30s")]
    [InlineData(95.3f, "1m 35s")]
    [InlineData(119.6f, "2m 0s")]
    public void A_summary_begins_with_the_time_that_was_recorded(float seconds, string time) =>
        Assert.StartsWith($"Recording: {time} |", new DevelopmentMonitoringRecordingResult { DurationSeconds = seconds }.FormatSummary());
}
