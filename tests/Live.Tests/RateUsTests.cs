/*
 * Checks when players are asked to rate the game and how the question behaves on the screen. The
 * rule is tested alone, as a function of level, last date, stars and the present. The other test
 * plays level 14 to its end in a whole program, measures when the question appears after the
 * poster, and answers it. Services are resolved from the Viewer of the scene that is open.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Desktop;
using Velk.LevelEnd;
using Velk.RateUs;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class RateUsTests : IDisposable
{
    readonly HeadlessProgram _program = new(Composition.Create());

    /// <summary>
    /// Level 10 is the first that asks. After five stars the wait is 180 days, although the setting
    /// says 30; with fewer it is 60. A last date in the future, as after a clock was set back, does
    /// not block the question.
    /// </summary>
    [Theory]
    [InlineData(9, null, 0, false)]
    [InlineData(10, null, 0, true)]
    [InlineData(40, 179.9, 5, false)]
    [InlineData(40, 180.0, 5, true)]
    [InlineData(40, 59.9, 3, false)]
    [InlineData(40, 60.0, 3, true)]
    [InlineData(40, 59.9, 0, false)]
    [InlineData(40, -1.0, 5, true)]
    public void Players_are_asked_now_and_then(int level, double? daysAgo, int stars, bool expected)
    {
        var now = new DateTime(2026, 6, 20);
        // Zero ticks stand for a player who was never asked.
        var last = daysAgo is { } days ? now.AddDays(-days).Ticks : 0;
        Assert.Equal(expected, RateUsStateMachine.ShouldShow(level, last, stars, new RateUsConfig { FiveStarCooldownDays = 30 }, now));
    }

    [Fact]
    public void The_question_waits_for_the_poster_and_escape_answers_it()
    {
        _program.Host.Run(3);
        Get<ProgressTracker>().SkipToLevel(14);
        Lessons.Skip();
        Get<SceneLoader>().Load(Scene.Game, skipTransition: true);
        // A butterfly comes first.
        _program.Host.Run(7);
        foreach (var word in Get<LevelSessionTracker>().Level.Words)
            Find(word);

        // Both are counted in tenths of a second from the last word, and 0 means not seen yet. The
        // question must come 2 to 6 seconds after the poster.
        var (poster, question) = (0, 0);
        for (var tenth = 1; tenth < 200 && question == 0; tenth++)
        {
            _program.Host.Run(0.1);
            if (poster == 0 && Scenes.Find<NextVoyageView>() != null)
                poster = tenth;
            if (Scenes.Find<RateUsView>() != null)
                question = tenth;
        }
        // The lanterns have landed on the poster, and it has rolled up.
        Assert.InRange(question - poster, 20, 60);

        _program.Host.Run(1);
        // Index 3 is the fourth star, so Escape must close the view and still save 4.
        _program.Host.Tap(Scenes.Find<RateUsView>()!.StarButtons[3]);
        _program.Host.Press(Key.Escape);
        _program.Host.Run(0.5);
        Assert.Null(Scenes.Find<RateUsView>());
        Assert.Equal(4, PersistentData.Get("LastVotedStars", 0, "RateUs"));
    }

    public void Dispose() => _program.Dispose();

    void Find(WordPlacement word)
    {
        var run = Get<PlacementCellMapper>().RunOf(word);
        var board = Get<BoardViewController>();
        var (start, end) = (board.WorldPosOf(run.StartCell), board.WorldPosOf(run.EndCell));
        _program.Host.Press(start);
        for (var step = 0; step <= 12; step++)
        {
            // Thirteen steps from 0 to 1 include both end cells, and a frame after each lets the
            // board follow the drag.
            _program.Host.Move(Vector2.Lerp(start, end, step / 12f));
            _program.Host.Frames();
        }
        _program.Host.Release(end);
        _program.Host.Run(0.5);
    }

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();
}
