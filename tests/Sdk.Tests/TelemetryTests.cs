/*
 * Checks the readings of battery, processor load and rotation that the Android providers give.
 * Battery tests write small files into a temporary folder, one folder per supply and one file per
 * reading, and let the provider read them. BatteryManager.Supplies is static, so it is pointed at
 * this folder for each test and put back afterwards.
 */
using System;
using System.IO;
using Tervin.Platform.Android;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>What the makers' monitor learns of the battery and the processor.</summary>
public sealed class TelemetryTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    /// <summary>
    /// Field initializers run before the constructor body, so this keeps the old path before it is
    /// replaced.
    /// </summary>
    readonly string _supplies = BatteryManager.Supplies;

    public TelemetryTests() => BatteryManager.Supplies = _folder;

    public void Dispose()
    {
        BatteryManager.Supplies = _supplies;
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Currents of 10000 and more are read as microamperes: -450000 gives 450 mA, and at 4 V that
    /// is 1.8 W. 9999 stays 9999 mA. Without a voltage 3.8 V is assumed, so 500 mA give 1.9 W.
    /// Without a current it follows from power and voltage: 9 W at 12 V give 750 mA. A power of 0
    /// or an unreadable current is passed over for the next source.
    /// </summary>
    [Theory]
    [InlineData("", DevelopmentMonitoringPowerMode.Unavailable, 0, 0, 0)]
    [InlineData("BAT0/status=Charging", DevelopmentMonitoringPowerMode.Charging, 0, 0, 0)]
    [InlineData("BAT0/status=Discharging BAT0/current_now=-450000 BAT0/voltage_now=4000000", DevelopmentMonitoringPowerMode.LiveReadingDischarging, 1.8f, 450, 0)]
    [InlineData("BAT0/status=Full BAT0/current_now=500000 BAT0/temp=312", DevelopmentMonitoringPowerMode.LiveReadingCharging, 1.9f, 500, 31.2f)]
    [InlineData("BAT1/power_now=9000000 BAT1/voltage_now=12000000", DevelopmentMonitoringPowerMode.LiveReading, 9, 750, 0)]
    [InlineData("BAT0/x=1 battery/power_now=2500000", DevelopmentMonitoringPowerMode.LiveReading, 2.5f, 0, 0)]
    [InlineData("BAT0/x=1 battery/power_now=0 bms/current_now=9999 main/voltage_now=4012345", DevelopmentMonitoringPowerMode.LiveReading, 40.115988f, 9999, 0)]
    [InlineData("BAT0/x=1 battery/current_now=? Battery/current_now=10000", DevelopmentMonitoringPowerMode.LiveReading, 0.038f, 10, 0)]
    public void Power_and_temperature_come_from_whatever_tells_them(string files, object mode, float watts, float milliAmps, float celsius)
    {
        foreach (var file in files.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var path = Path.Combine(_folder, file.Split('=')[0]);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, file.Split('=')[1] + "\n");
        }
        using var run = new ProgramRun();
        using var provider = new BatteryTelemetryProviderAndroid(_folder);

        // The snapshots below are taken from what this call has read, so it comes first.
        provider.Refresh();

        var power = provider.GetPowerSnapshot();
        Assert.Equal((mode, milliAmps > 0, milliAmps), (power.Mode, power.HasCurrentMilliAmps, power.CurrentMilliAmps));
        Assert.Equal(watts, power.Watts, 3);
        // Both temperatures are the one of the battery, in tenths of a degree: 312 becomes 31.2.
        Assert.Equal((celsius, celsius), (provider.GetThermalSnapshot().CpuTemperatureCelsius, provider.GetThermalSnapshot().GpuTemperatureCelsius));
    }

    /// <summary>
    /// 500 passed on 4 cores make 2000 available, so 1000 worked is 50 percent. 3000 would be 150
    /// and is cut to 100; no time passed gives 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(1000, 500, 4, 50)]
    [InlineData(3000, 500, 4, 100)]
    [InlineData(10, 0, 4, 0)]
    public void The_load_is_a_share_of_all_cores(long worked, long passed, int cores, float percent) =>
        Assert.Equal(percent, CpuUtilizationProviderAndroid.PercentOf(worked, passed, cores));

    [Fact]
    public void The_load_is_known_from_the_second_question_on()
    {
        using var provider = new CpuUtilizationProviderAndroid();
        Assert.False(provider.TryGetCpuUtilization(out _));

        var until = Environment.TickCount64 + 50;
        // The loop keeps a core busy on purpose; a sleeping thread would use hardly any processor
        // time, and the load could fall below 0.1.
        while (Environment.TickCount64 < until)
        {
        }

        Assert.True(provider.TryGetCpuUtilization(out var percent));
        Assert.InRange(percent, 0.1f, 100);
        provider.Reset();
        Assert.False(provider.TryGetCpuUtilization(out _));
    }

    [Fact]
    public void A_window_may_always_take_another_shape()
    {
        using var run = new ProgramRun();
        Assert.True(new AutoRotationDetectorAndroid().AutoRotationEnabled);
    }
}
