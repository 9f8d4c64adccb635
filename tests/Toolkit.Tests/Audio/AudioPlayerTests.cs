/*
 * Checks the audio player against a running headless program: music that fades over, the switches
 * for music and sound, queued effects and the log. A test begins with Start, which registers
 * silent clips under the paths of the three sounds, and most go on with Open, which resolves the
 * player and hands out its two music sources. From there a test gives orders to the player or to
 * the user settings, lets time pass through the host and reads volume and playing state from the
 * sources themselves.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Settings;
using Velk.Tests.Engine;
using Xunit;

namespace Velk.Tests.Toolkit.Audio;

public sealed class AudioPlayerTests
{
    static readonly AudioData Main = new("sounds/main");
    static readonly AudioData Gameplay = new("sounds/gameplay");
    static readonly AudioData Letter = new("sounds/letter");

    [Fact]
    public void Each_kind_of_music_fades_the_other_out_and_takes_back_a_fade_of_its_own()
    {
        // Start leaves the music off, so the test has to switch it on before anything can be
        // heard.
        using var run = Start();
        var (player, main, gameplay) = Open(run);
        run.Get<UserSettings>().SetMusicStatus(true);

        player.PlayMainMusic(Main);
        run.Host.Run(1);
        player.PlayGameplayMusic(Gameplay);
        run.Host.Run(1);
        Assert.True(main.IsPlaying && gameplay.IsPlaying);
        // One second into the fade the old music is still audible at less than half its volume, so
        // the fade takes longer than a second; the two seconds run further down are enough to end
        // it.
        Assert.InRange(main.Volume, 0.3f, 0.5f);

        player.PlayMainMusic(Main);
        // No time passes between the order and this check: music that is called back returns to
        // full volume at once instead of fading in.
        Assert.Equal(1, main.Volume);
        run.Host.Run(2);
        Assert.Equal((true, false), (main.IsPlaying, gameplay.IsPlaying));
        // A source that has faded out is stopped and set back to full volume, or its next music
        // would begin unheard.
        Assert.Equal(1, gameplay.Volume);
    }

    [Fact]
    public void Music_that_is_switched_on_plays_whatever_became_of_it_meanwhile()
    {
        using var run = Start();
        var (player, main, gameplay) = Open(run);
        var settings = run.Get<UserSettings>();

        // The order is remembered although the music is off, and switching it on carries it out.
        player.PlayMainMusic(Main);
        Assert.False(main.IsPlaying);
        settings.SetMusicStatus(true);
        Assert.True(main.IsPlaying);

        // The level's music takes over; while the menu's still fades, the player goes back with the music off.
        player.PlayGameplayMusic(Gameplay);
        settings.SetMusicStatus(false);
        player.PlayMainMusic(Main);
        run.Host.Run(2);
        Assert.False(main.IsPlaying);
        settings.SetMusicStatus(true);
        // The fade of the main music was cut short by the switch, yet it comes back at full volume
        // and the level's music stays silent.
        Assert.Equal((true, false, 1f), (main.IsPlaying, gameplay.IsPlaying, main.Volume));

        // Stopping also forgets what was asked for, so turning the switch off and on again brings
        // nothing back.
        player.StopMusic(0.5f);
        run.Host.Run(1);
        settings.SetMusicStatus(false);
        settings.SetMusicStatus(true);
        Assert.False(main.IsPlaying);
    }

    [Fact]
    public void Queued_effects_keep_their_distance_and_the_oldest_gives_way()
    {
        using var run = Start();
        var (player, _, _) = Open(run);

        // The first is played at once, so that ten of the eleven others wait.
        for (var i = 0; i < 12; i++)
            player.PlayQueuedSfx(Letter with { Pitch = 1 + i / 100f }, spacing: 0.1f, maxQueuedCount: 10);
        // The clips last five seconds, longer than this whole test, so no effect ends meanwhile
        // and the number of sources tells how many have begun. In the end that is 11 of 12: one at
        // once, ten from the queue, and one that was dropped.
        run.Host.Run(0.55);
        Assert.Equal(5, Sources(player));
        run.Host.Run(1);
        Assert.Equal(11, Sources(player));
    }

    [Fact]
    public void Without_sound_what_is_heard_fades_and_nothing_new_begins()
    {
        using var run = Start();
        var (player, _, _) = Open(run);
        var settings = run.Get<UserSettings>();
        player.PlaySfx(Letter);
        // The source of the effect just played is the last child, so it has to be fetched before
        // another effect adds one.
        var source = player.Object.Children[^1].Get<SoundSource>()!;

        settings.SetSoundStatus(false);
        player.PlaySfx(Letter);
        run.Host.Run(0.15);
        // About half of the fade is over after 0.15 seconds. Switching the sound on again within
        // it brings the same source back to full volume.
        Assert.InRange(source.Volume, 0.3f, 0.7f);
        settings.SetSoundStatus(true);
        player.PlaySfx(Letter);
        run.Host.Run(0.3);
        Assert.Equal((true, 1f), (source.IsPlaying, source.Volume));

        settings.SetSoundStatus(false);
        run.Host.Run(0.4);
        Assert.Equal((false, 1f), (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void A_key_without_a_sound_is_named_in_the_log()
    {
        using var run = Start();
        var scene = new SceneServices(typeof(AudioInstaller));
        // What was logged while the scene was set up is dropped, so that the line can come only
        // from the call below.
        run.Log.Clear();
        scene.Get<UIAudioSource>().PlayCoinGained();
        Assert.Contains("[AudioPlayer] Key 'CoinGained' not found or null clip in 'UIAudioSource'", run.Log);
    }

    static ToolkitRun Start()
    {
        var run = new ToolkitRun();
        foreach (var data in new[] { Main, Gameplay, Letter })
            Resources.Register(data.Path, Sounds.Silence(seconds: 5));
        return run;
    }

    /// <summary>
    /// The music sources are found by their place among the player's children, the main music first
    /// and the level's second; a change of that order breaks the tests that use them.
    /// </summary>
    static (AudioPlayer Player, SoundSource Main, SoundSource Gameplay) Open(ToolkitRun run)
    {
        var player = new SceneServices(typeof(AudioInstaller)).Get<AudioPlayer>();
        run.Host.Frames();
        return (player, player.Object.Children[0].Get<SoundSource>()!, player.Object.Children[1].Get<SoundSource>()!);
    }

    /// <summary>
    /// Counts by the beginning of the name, which leaves out children that serve other ends, such
    /// as the music sources.
    /// </summary>
    static int Sources(AudioPlayer player) => player.Object.Children.Count(static child => child.Name.StartsWith("SfxSource_"));
}
