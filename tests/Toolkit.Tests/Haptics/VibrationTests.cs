/*
 * Checks which requests reach the device's vibrator. Listen puts in the Android manager and
 * records each request as a line of text, so the tests compare lists of such lines. Its list has
 * to be in place before anything is played.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Platform;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Settings;
using Tervin.Vibrations;
using Xunit;

namespace Velk.Tests.Toolkit.Haptics;

public sealed class VibrationTests
{
    [Fact]
    public void A_device_that_vibrates_gets_what_the_tables_say_while_the_player_wants_it()
    {
        using var run = new ToolkitRun();
        var asked = Listen();
        VibrationManager.AndroidAmplitudeMultiplier = 0.5f;
        var player = new SceneServices(typeof(HapticsInstaller)).Get<IHapticPlayer>();

        player.Play(new HapticData { Preset = VibrationPreset.Rigid });
        // Without a duration a custom haptic becomes a short emphasis; with one it becomes a
        // constant vibration of that length.
        player.Play(new HapticData { Type = HapticType.Custom });
        player.Play(new HapticData { Type = HapticType.Custom, Duration = 0.2f });
        Assert.Equal(["RigidImpact", "emphasis 0.5 0.5", "constant 0.5 0.5 0.2"], asked);

        asked.Clear();
        player.Play(new HapticData { Type = HapticType.Curved, Duration = 0.5f });
        run.Host.Run(1);
        // A curve is played as a row of constant vibrations, about 30 in half a second. Each lasts
        // 0.15 seconds, longer than the gap to the next, so they overlap.
        Assert.InRange(asked.Count, 29, 32);
        Assert.True(asked.All(static line => line.StartsWith("constant", StringComparison.Ordinal) && line.EndsWith(" 0.15", StringComparison.Ordinal)));

        asked.Clear();
        run.Get<UserSettings>().SetHapticStatus(false);
        player.Play(new HapticData());
        Assert.Empty(asked);
    }

    /// <summary>
    /// The second call brings other values, but the name is already known, so the first ones are
    /// played again. Only SetCustomVibration replaces them, and then it is the later values of a
    /// call that are ignored.
    /// </summary>
    [Fact]
    public void The_first_vibration_under_a_name_stays_until_another_is_set()
    {
        using var run = new ToolkitRun();
        var asked = Listen();

        VibrationManager.VibrateCustom("knock", 1, 1, 0);
        VibrationManager.VibrateCustom("knock", 0.2f, 0.2f, 0.5f);
        VibrationManager.SetCustomVibration("knock", 0.2f, 0.2f, 0.5f);
        VibrationManager.VibrateCustom("knock", 1, 1, 0);
        Assert.Equal(["emphasis 1 1", "emphasis 1 1", "constant 0.2 0.2 0.5"], asked);

        asked.Clear();
        VibrationManager.DisableVibration();
        VibrationManager.VibratePreset(null, VibrationPreset.Soft);
        VibrationManager.VibrateClip(new VibrationClip([]), 0);
        // After vibration is disabled the preset asks for nothing, while a clip is still passed
        // on, even an empty one.
        Assert.Equal(["clip of 0 bytes from 0"], asked);
    }

    static List<string> Listen()
    {
        var asked = new List<string>();
        VibrationManager.Instance = new VibrationManagerAndroid();
        Vibrator.Asked += asked.Add;
        return asked;
    }
}
