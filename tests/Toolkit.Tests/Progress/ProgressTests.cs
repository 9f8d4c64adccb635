/*
 * Follows a player through a small journey: where a level lies, what finishing, skipping and
 * undoing change, and what listeners, counts and saved files learn of it. Each test opens its own
 * ToolkitRun and takes the services from it. They work on the same player: ProgressAdvanceService
 * moves the player on, ProgressTracker shows the place, and UserData holds the progress and tells
 * its listeners. Time passes only where a test runs the host, so what is checked before that must
 * have happened inside the call itself.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Xunit;

namespace Velk.Tests.Toolkit.Progress;

public sealed class ProgressTests
{
    /// <summary>
    /// Levels count from 0 here: set 1 holds 0 to 9, set 3 holds 10 to 29 and set 4 holds 30 to 44.
    /// From 45 on the answer stays at 15, one past the last place of set 4.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 0)]
    [InlineData(9, 1, 1, 9)]
    [InlineData(10, 1, 3, 0)]   // the set between has no levels
    [InlineData(29, 1, 3, 19)]
    [InlineData(30, 2, 4, 0)]
    [InlineData(44, 2, 4, 14)]
    [InlineData(45, 2, 4, 15)]
    [InlineData(1000, 2, 4, 15)]
    public void A_level_lies_in_a_section_and_a_set(int level, int section, int set, int within)
    {
        using var run = new ToolkitRun();

        Assert.Equal((section, set, within), run.Get<GamePropertiesService>().ResolveLevelPosition(level));
    }

    [Fact]
    public void A_finished_level_moves_the_player_on_and_a_new_place_counts_as_explored()
    {
        using var run = new ToolkitRun();
        var (tracker, advance, stats) = (run.Get<ProgressTracker>(), run.Get<ProgressAdvanceService>(), run.Get<StatsService>());
        Assert.Equal((1, 0, 1, 0), (tracker.CurrentLevel, tracker.CurrentStage, tracker.CurrentSetId, tracker.LevelWithinSet));

        for (var i = 0; i < 10; i++)
            advance.AdvanceCurrentLevel();
        // Listeners hear of the tenth level only after a second, so two seconds pass before
        // anything is compared.
        run.Host.Run(2);

        // CurrentLevel counts from 1: ten finished levels make it 11, the first level of set 3. A
        // stage of -1 marks a level that is reached but not yet started.
        Assert.Equal((11, -1, 3, 0), (tracker.CurrentLevel, tracker.CurrentStage, tracker.CurrentSetId, tracker.LevelWithinSet));
        Assert.Equal((10, 10, 1), (UserData.GetProgress(), stats.GetLifetime("level"), stats.GetLifetime("explore")));
    }

    [Fact]
    public void A_finished_level_survives_a_program_that_is_killed()
    {
        using var run = new ToolkitRun();

        run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();

        // The run is still open and no frame has passed, so the call must have written the file
        // itself; a save left to the closing would be missing here.
        var saved = File.ReadAllText(Path.Combine(DataFolder.Path, "preferences"));
        Assert.Contains("QZL.Progress\t1\n", saved);
        Assert.Contains("UserProgress_english", saved);
    }

    [Fact]
    public void Beyond_the_last_level_the_player_is_at_the_places_that_come_again()
    {
        using var run = new ToolkitRun();
        var tracker = run.Get<ProgressTracker>();

        tracker.SkipToLevel(46);

        // The journey has 45 levels, so 46 is the first beyond it. It is played as the first level
        // of set 3, while the level number and the progress keep counting.
        Assert.Equal((46, 3, 0), (tracker.CurrentLevel, tracker.CurrentSetId, tracker.LevelWithinSet));
        Assert.Equal(46, UserData.GetProgress());
    }

    [Fact]
    public void The_journeys_end_is_told_once_and_progress_goes_on()
    {
        using var run = new ToolkitRun();
        var (tracker, heard) = (run.Get<ProgressTracker>(), new List<int>());
        tracker.SkipToLevel(44);
        UserData.AddLastLevelReachedListener(() => heard.Add(tracker.CurrentLevel));

        // The four steps lead to 45, 46, 47 and 48; only the one to 46, past the 45 levels there
        // are, calls the listener.
        for (var i = 0; i < 4; i++)
            run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();

        Assert.Equal([46], heard);
        Assert.Equal(48, UserData.GetProgress());
    }

    [Fact]
    public void What_comes_out_of_turn_changes_nothing()
    {
        using var run = new ToolkitRun();
        var tracker = run.Get<ProgressTracker>();
        tracker.StartLevel(5, 2);
        run.Log.Clear();

        // A stage of -1 asks for no particular stage, so it counts as the place where the player
        // already is.
        tracker.StartLevel(5, -1);
        tracker.StartLevel(5, 2);
        tracker.EndLevel(4);
        tracker.SkipToLevel(3);
        tracker.GoStage(2);
        tracker.UndoLastMove();

        Assert.Equal((5, 2), (tracker.CurrentLevel, tracker.CurrentStage));
        // Six calls leave five lines, because the skip back to level 3 is ignored without a
        // message.
        Assert.Equal(
            [
                "Already at Level 5, Stage 2. No need to start again.",
                "Already at Level 5, Stage 2. No need to start again.",
                "Trying to end Level 4 but currently at Level 5. Ignoring.",
                "Already at Stage 2 of Level 5. No need to change stage.",
                "No moves to undo at Level 5, Stage 2.",
            ],
            run.Log);
    }

    /// <summary>With the tenth level the banners begin; a second later, so that they don't spoil its end.</summary>
    [Theory]
    [InlineData("wait", 10)]
    [InlineData("pause", 10)]
    [InlineData("close", 10)]
    [InlineData("close while paused", 10)]
    [InlineData("", 9)]
    public void The_level_that_brings_the_first_banner_is_told_a_second_later_but_never_lost(string then, int progress)
    {
        using var run = new ToolkitRun();
        run.Get<ProgressTracker>().SkipToLevel(9);
        var told = 9;
        UserData.AddProgressListener(level => told = level);
        if (then == "close while paused")
            run.Host.Pause(true);

        run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();
        run.Host.Frames(30);
        // Tracker and progress already stand at 10 while the listener still has 9: the telling is
        // put off, not the progress.
        Assert.Equal((10, 10, 9), (run.Get<ProgressTracker>().CurrentLevel, UserData.GetProgress(), told));
        switch (then)
        {
            case "wait": run.Host.Run(1); break;
            case "pause": run.Host.Pause(true); break;
            // Takes both rows that close the program. The empty row matches no case, so its
            // message is still waiting and 9 remains.
            case not "": run.Host.Close(); break;
        }

        Assert.Equal(progress, told);
    }

    [Fact]
    public void Each_language_has_its_own_progress_and_texts()
    {
        using var run = new ToolkitRun();
        var (languages, tracker, journey) = (run.Get<ILanguageService>(), run.Get<ProgressTracker>(), run.Get<GamePropertiesService>());
        tracker.StartLevel(12, 0);

        languages.SetLanguage(Language.Turkish);
        Assert.Equal((1, 1, "Deniz"), (tracker.CurrentLevel, tracker.CurrentSetId, journey.GetSectionLocalization(1)?.Title));
        tracker.StartLevel(31, 0);

        languages.SetLanguage(Language.English);
        Assert.Equal((12, 3, "Sea"), (tracker.CurrentLevel, tracker.CurrentSetId, journey.GetSectionLocalization(1)?.Title));
        // The Turkish level is read from its own store while English is in use, so switching has
        // neither lost nor overwritten it.
        Assert.Equal(31, PersistentData.Get("Level", 0, "UserProgress_turkish"));
    }

    [Fact]
    public void A_move_can_be_taken_back_and_survives_as_text()
    {
        using var run = new ToolkitRun();
        var tracker = run.Get<ProgressTracker>();
        tracker.DoMove(new MoveData(1, new() { ["word"] = "SEA" }));
        tracker.DoMove(new MoveData(2, []));
        // Takes away move 2, which has no "word"; if move 1 went instead, the comparison below
        // could not hold.
        tracker.UndoLastMove();

        var read = QuasselJson.Deserialize<MoveData[]>(QuasselJson.Serialize(tracker.MoveHistory.ToArray()));

        Assert.Equal([(1, "SEA")], read!.Select(move => (move.MoveIndex, move.ExtraData["word"])));
    }
}
