/*
 * Checks how the sound, music and haptic switches combine defaults from the remote configuration
 * with what the player chose. The first test starts the program twice on one data folder, so that
 * a choice stored by the first run meets different defaults in the second. The second test puts a
 * file with defaults into the data folder before the program starts.
 */
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Settings;
using Xunit;

namespace Velk.Tests.Toolkit.Settings;

public sealed class UserSettingsTests
{
    [Fact]
    public void A_switch_follows_the_game_s_defaults_until_the_player_touches_it()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        var heard = new List<string>();
        using (var run = new ToolkitRun(folder))
        {
            var settings = run.Get<UserSettings>();
            // The handler reads the setting back, so the new value must be in place before the
            // event is sent.
            run.FollowEvent<SoundSettingChangedEvent>(e => heard.Add($"sound {e.Enabled} {settings.GetSoundStatus()}"));
            Assert.Equal((true, false, true), (settings.GetSoundStatus(), settings.GetMusicStatus(), settings.GetHapticStatus()));

            // Sound is on already, yet setting it counts as a choice and is told both times.
            settings.SetSoundStatus(true);
            settings.SetSoundStatus(true);
            Assert.Equal(["sound True True", "sound True True"], heard);
        }
        using (var run = new ToolkitRun(folder, beforeStart: static () =>
            RemoteConfigPanel.ModifiedParametersDict["settings_config"] = """{"music":true,"sound":false,"haptic":false}"""))
        {
            var settings = run.Get<UserSettings>();
            // Sound stays on against its new default of false, because it was set in the first
            // run. Music and haptic were never touched and take the new defaults.
            Assert.Equal((true, true, false), (settings.GetSoundStatus(), settings.GetMusicStatus(), settings.GetHapticStatus()));

            settings.SetMusicStatus(false);
            Assert.Equal((true, false, false), (settings.GetSoundStatus(), settings.GetMusicStatus(), settings.GetHapticStatus()));
        }
        // A run deletes only a folder it made itself, so this one is removed here, after both runs
        // have ended.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void New_players_have_the_defaults_that_came_with_the_first_values()
    {
        using var run = new ToolkitRun(beforeStart: static () =>
            File.WriteAllText(Path.Combine(DataFolder.Path, "remote-config.json"), """{"settings_config": {"music": true}}"""));
        run.Host.Frames(5);
        var settings = run.Get<UserSettings>();
        // The file names only music; sound and haptic keep the true they have without any
        // configuration.
        Assert.Equal((true, true, true), (settings.GetSoundStatus(), settings.GetMusicStatus(), settings.GetHapticStatus()));
    }
}
