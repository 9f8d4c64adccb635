/*
 * Plays whole levels in a program without a window and checks what is kept, counted and let go.
 * PlayedLevel starts the game and enters a level; drawing over cells then finds words, which the
 * session records until the last one moves the progress on. Several tests leave or restart in
 * between and look at the session again, since it has to come back from what was saved. The host
 * moves time on only when it is told to, so the waits belong to the steps.
 */
using System;
using System.Linq;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Statistics;
using Velk.Board.Levels;
using Velk.Board.Session;
using Xunit;

namespace Velk.Tests.Game.Board;

using Scene = Tervin.Trellan.General.Scene;

public sealed class LevelPlayTests
{
    [Fact]
    public void A_level_is_played_word_by_word_and_leads_to_the_next()
    {
        using var level = new PlayedLevel();
        var words = level.Session.Level.Words;

        // Backwards counts too.
        level.Draw(Last(words[0]), First(words[0]));
        Assert.Equal([words[0].Word], level.Session.FoundWords);
        foreach (var word in words.Skip(1))
            level.Find(word);

        // The last word itself moves the progress on, while the session still holds the finished
        // level; only Enter brings the next one.
        Assert.Equal(2, level.Get<ProgressTracker>().CurrentLevel);
        var stats = level.Get<StatsService>();
        // A bonus word that arrives after the end still counts as an extra word, but neither as a
        // level word nor as a second level.
        level.Session.SendEvent(new BonusWordFoundEvent("ALSO", []));
        Assert.Equal((words.Count, 1, 1), (stats.GetLifetime("word"), stats.GetLifetime("extra_word"), stats.GetLifetime("level")));
        Assert.Equal(words, level.Session.Level.Words);
        level.Program.Host.Run(2);
        Assert.Equal(words.Count, level.Capsules);

        level.Enter();
        Assert.Equal(2, level.Session.Level.LevelId);
        Assert.Empty(level.Session.FoundWords);
    }

    [Theory]
    [InlineData(Scene.Game)]
    [InlineData(Scene.DailyGame)]
    public void Whoever_leaves_a_level_as_it_begins_does_not_take_its_music_along(Scene scene)
    {
        using var level = new PlayedLevel(level: 57, Scene.Menu);
        // The music has to be switched on, or there would be nothing that could go on playing in
        // the menu.
        level.Get<UserSettings>().SetMusicStatus(true);
        var music = Scenes.Find<AudioPlayer>()!.Object.AllInChildren<SoundSource>().Single(static source => source.Object.Name == "GameplayMusic");
        level.Get<SceneLoader>().Load(scene, skipTransition: false);
        // The way back starts 0.9 seconds after the menu has gone, while the level is still
        // beginning. The loop waits for the change of scene itself, so the moment does not depend
        // on how long the transition takes.
        while (Scenes.Active.Name == "Menu")
            level.Program.Host.Frames();
        level.Program.Host.Run(0.9);
        level.Get<MenuNavigator>().ReturnToMenu();
        level.Program.Host.Run(4);

        Assert.Equal(("Menu", false), (Scenes.Active.Name, music.IsPlaying));
    }

    [Fact]
    public void A_level_that_was_left_comes_back_with_its_words()
    {
        using var level = new PlayedLevel();
        var words = level.Session.Level.Words;
        level.Find(words[1]);

        level.Restart();

        Assert.Equal([words[1].Word], level.Session.FoundWords);
        Assert.Equal(1, level.Capsules);
        // Drawing a word that came back must not enter it a second time. The other two words then
        // end the level, which shows that the restored one counts towards the end.
        level.Find(words[1]);
        Assert.Single(level.Session.FoundWords);
        level.Find(words[0]);
        level.Find(words[2]);
        Assert.Equal(2, level.Get<ProgressTracker>().CurrentLevel);
    }

    [Fact]
    public void A_level_that_lost_only_its_end_is_ended_when_it_is_entered_again()
    {
        using var level = new PlayedLevel();
        var words = level.Session.Level.Words.Select(word => word.Word).ToList();
        // This is the state after a stop between saving the last word and moving the progress on:
        // all words are found, but the player is still on level 1. The hash is made from the
        // level's own words, so the saved session belongs to this level.
        var saved = new LevelSessionData { LevelHash = WordListHash.Compute(words), FoundWords = words };
        PersistentData.Set(LevelSessionTracker.Key, QuasselJson.Serialize(saved), "LevelSession_english");

        level.Restart();

        Assert.Equal(2, level.Get<ProgressTracker>().CurrentLevel);
    }

    [Fact]
    public void A_drag_that_was_broken_off_leaves_nothing_on_the_board()
    {
        using var level = new PlayedLevel();
        var host = level.Program.Host;
        // Counted before the finger goes down, so a highlight left by the broken drag or by the
        // short one after it would show as a difference.
        var capsules = level.Capsules;
        host.Press(level.PlaceOf(new(0, 0)));
        host.Frames(2);

        // The flip does this while the board turns.
        level.Board.InputView.SetInteractable(false);
        host.Frames();
        level.Board.InputView.SetInteractable(true);
        level.Draw(new(1, 1), new(1, 1));

        host.Run(0.5);
        Assert.Equal(capsules, level.Capsules);
    }

    [Fact]
    public void A_level_that_is_over_leaves_the_memory()
    {
        using var level = new PlayedLevel();

        var first = PlayThrough(level);
        // What was touched last is remembered.
        PlayThrough(level);
        // Only a weak reference to the first session is held here, so it stays alive only if
        // something in the game still points to it. The second level was played so that whatever
        // remembers the latest session has moved on.
        GC.Collect();

        Assert.False(first.IsAlive);
    }

    /// <summary>
    /// Inlined, the local variable with the session could live on in the caller's frame and keep
    /// the object from being collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayThrough(PlayedLevel level)
    {
        var session = level.Session;
        foreach (var word in session.Level.Words)
            level.Find(word);
        level.Program.Host.Run(2);
        level.Enter();
        return new WeakReference(session);
    }

    /// <summary>
    /// First and Last take the cells as the level names them, without the mapper that Find uses, so
    /// they suit a board that is not turned.
    /// </summary>
    static CellPos First(WordPlacement word) => word.Cells().First();

    static CellPos Last(WordPlacement word) => word.Cells().Last();
}
