/*
 * Drives the achievement service and its metrics inside a running program whose clock begins at a
 * fixed morning hour. The constructor runs it for three seconds so that a Viewer exists, from
 * which Get resolves the services. xUnit creates the class anew for each test case, so counts
 * begin afresh every time. Results are read from Metrics or, for what would be sent, from the log
 * through Reports.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Velk.Achievements;
using Velk.Board;
using Velk.Board.Session;
using Velk.Desktop;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class AchievementsTests : IDisposable
{
    readonly HeadlessProgram _program = new(Composition.Create(), now: new DateTime(2026, 6, 20, 7, 0, 0, DateTimeKind.Utc));

    public AchievementsTests() => _program.Host.Run(3);

    static GameCenterService Service => Get<GameCenterService>();

    static GameMetricsService Metrics => Get<GameMetricsService>();

    [Fact]
    public void An_achievement_is_sent_until_its_success_is_told()
    {
        for (var level = 1; level <= 11; level++)
            Service.OnLevelWon(wonWithoutHints: true, level);
        // Nothing is reported before the player is authenticated, yet the eleven wins are counted:
        // the next one makes twelve, and 12 of 50 gives the 24% below.
        Assert.Empty(Reports());

        GameCenterNativeBridge.OnAuthNative("{\"success\":true,\"playerID\":\"7\"}");
        Service.OnLevelWon(wonWithoutHints: true, 12);
        Assert.Contains("complete_1_puzzle_def at 100% (silent=True)", Reports());
        Assert.Contains("complete_10_puzzles_def at 100% (silent=False)", Reports());
        Assert.Contains("complete_50_puzzles_def at 24% (silent=False)", Reports());

        // One succeeded; its answer comes after others were sent.
        GameCenterNativeBridge.OnAchievementNative("{\"success\":true,\"achievementID\":\"complete_1_puzzle_def\",\"percentComplete\":100}");
        GameCenterNativeBridge.OnAchievementNative("{\"success\":true,\"achievementID\":\"complete_50_puzzles_def\",\"percentComplete\":24}");
        // Empties the log so that Reports shows only what the thirteenth win sends. The first
        // achievement was confirmed at 100% and stays away, the second was not answered and comes
        // again, and the third was confirmed only at 24% and goes on to 26%.
        _program.Lines.Clear();
        Service.OnLevelWon(wonWithoutHints: true, 13);
        Assert.DoesNotContain(Reports(), static line => line.StartsWith("complete_1_", StringComparison.Ordinal));
        Assert.Contains("complete_10_puzzles_def at 100% (silent=False)", Reports());
        Assert.Contains("complete_50_puzzles_def at 26% (silent=False)", Reports());
        // Not every win without hints goes into the last number: thirteen were reported and it
        // stands at 4.
        Assert.Equal((13, 13, 1, 4), (Metrics.CompletedPuzzleCount, Metrics.CompletedPuzzleInOneSession, Metrics.DailyPlayStreak, Metrics.LevelWinsWithoutHints));
    }

    [Fact]
    public void Days_in_a_row_and_the_words_of_a_day_are_counted()
    {
        // A second win on day 20 leaves the streak at 1, days 21 and 22 raise it to 3, and the gap
        // before day 25 sets it back to 1.
        foreach (var (day, streak) in new[] { (20, 1), (20, 1), (21, 2), (22, 3), (25, 1) })
        {
            Wait(new DateTime(2026, 6, day, 12, 0, 0));
            Service.OnLevelWon(wonWithoutHints: false, 20);
            Assert.Equal(streak, Metrics.DailyPlayStreak);
        }
        Metrics.OnWordFound("pizza");
        Metrics.OnWordFound("lake");
        // The words' day turns at eight o'clock and not at midnight: at 7:59 "apple" still belongs
        // with the words of the day before.
        Wait(new DateTime(2026, 6, 26, 7, 59, 0));
        Assert.False(Metrics.OnWordFound("apple").PeriodReset);
        Wait(new DateTime(2026, 6, 26, 8, 0, 0));
        // One call has to supply both values, since a second would count another word. The 4 takes
        // in pizza, lake, apple and boat, across the reset.
        Assert.Equal((true, 4), (Metrics.OnWordFound("boat") is var (isNew, count) && isNew, count));
        // Only "boat" is left in the daily count. The other two outlast the reset: pizza and apple
        // have double letters, and pizza has the z.
        Assert.Equal((1, 2, 1), (Metrics.DailyWordFoundCount, Metrics.FoundDoubleLetterCount, Metrics.FoundWordsContainingZCount));
    }

    [Theory]
    [InlineData(Scene.Game, 1)]
    [InlineData(Scene.DailyGame, 0)]
    public void The_words_of_a_day_s_puzzle_count_but_it_is_no_level_of_the_journey(Scene scene, int wins)
    {
        Get<SceneLoader>().Load(scene, skipTransition: true);
        _program.Host.Run(1);
        // Read after the scene is loaded, since it is this level's number of words that the daily
        // count must reach.
        var words = Get<LevelSessionTracker>().TotalWordCount;

        Get<GameAdmin>().CompleteLevel();

        Assert.Equal((words, wins), (Metrics.DailyWordFoundCount, Metrics.CompletedPuzzleCount));
    }

    public void Dispose() => _program.Dispose();

    /// <summary>
    /// Looks up the Viewer at each call, so nothing resolved before a change of scene is kept here.
    /// </summary>
    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    void Wait(DateTime until)
    {
        // Subtracting dates ignores their kind, so the given time is taken as UTC. The frames
        // afterwards let the program run at the new time.
        _program.Host.Skip(until - Clock.UtcNow);
        _program.Host.Frames();
    }

    string[] Reports()
    {
        const string start = "GameCenter/Would report achievement ";
        // The prefix is cut off so that each entry begins with the achievement's name, on which
        // the StartsWith check above relies.
        return [.. _program.Lines.Select(static line => line.Text).Where(static text => text.StartsWith(start, StringComparison.Ordinal)).Select(static text => text[start.Length..])];
    }
}
