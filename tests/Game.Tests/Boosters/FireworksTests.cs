/*
 * Exercises the rockets that open a level. The first test drives a FireworksController on its own,
 * with side effects that throw, and checks that the level still begins. The others play levels
 * through a PlayedLevel's headless host, stepping frames and looking up the views in the scene
 * after each step.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Levels;
using Velk.Board.Levels;
using Velk.Board.Views;
using Velk.Boosters;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Boosters;

public sealed class FireworksTests
{
    [Fact]
    public void A_level_begins_also_when_its_rockets_fail()
    {
        var revealed = new RevealedCellRegistry();
        var level = Boards.Level("5x5", "HOUSE|0,0|E", "RIVER|2,0|E");
        var hasBegun = false;
        var rockets = new FireworksController(new BrokenButton(), new(level, revealed, _ => false, new(1)), revealed)
        {
            OnAllShotsResolved = () => hasBegun = true,
        };

        // Begin returns how many rockets are to be launched. A launch that throws must still count
        // as resolved: the callback may not run while launches are left, yet must have run after
        // the last one.
        for (var left = rockets.Begin(firedCount: 0, credits: 8); left > 0; left--)
        {
            Assert.False(hasBegun);
            Assert.Throws<InvalidOperationException>(rockets.LaunchNext);
        }
        Assert.True(hasBegun);
    }

    // The first butterfly comes at level 9, the first rockets at level 24.
    [Theory]
    [InlineData(9)]
    [InlineData(24)]
    public void Letters_and_helpers_are_pale_for_as_long_as_something_keeps_them_from_the_finger(int number)
    {
        using var level = new PlayedLevel(number);
        Assert.Equal((true, true, true), (IsBlocked(), ArePale(), IsHelperAsleep()));
        // The limit of 300 frames makes a level that stays blocked fail at the assertion below
        // instead of hanging the run.
        for (var frame = 0; frame < 300 && IsBlocked(); frame++)
            level.Program.Host.Frames();
        // The letters need a moment to regain full colour after the block is lifted.
        level.Program.Host.Run(0.3);
        Assert.Equal((false, false, false), (IsBlocked(), ArePale(), IsHelperAsleep()));

        bool IsBlocked() => level.Get<InteractionManager>().IsBlocked(InteractionGroup.Game);

        static bool IsHelperAsleep() => Scenes.Find<HintView>()!.Button.CurrentState == ControlState.Disabled;

        // One letter below full alpha is enough to count as pale, so the final check needs them
        // all opaque.
        bool ArePale() => level.Board.LetterRects.Any(static letter => letter.Object.Get<Label>()!.Style.Color.A < 1);
    }

    [Fact]
    public void No_rocket_leaves_the_window_on_its_way()
    {
        // One of them flies to the first column.
        using var level = new PlayedLevel(level: 30);
        for (var frame = 0; frame < 240; frame++)
        {
            level.Program.Host.Frames();
            // Frames without the view yield an empty list, and rockets whose image is inactive are
            // skipped.
            foreach (var rocket in Scenes.Find<FireworksView>()?.Rockets.Where(static rocket => rocket.Image.IsActive) ?? [])
                Assert.InRange(MathF.Abs(rocket.Transform.Position.X), 0, Screen.Size.X / 2 - 10);
        }
    }

    sealed class BrokenButton : IFireworksSideEffects
    {
        public void StartLaunch(int fireworkIndex, CellPos targetCell, Action onImpact) => throw new InvalidOperationException();

        public void RetireStand()
        {
        }

        public void StartButtonExit(Action onComplete) => onComplete();

        public void ReplayRevealNoAnim(CellPos cell, int fireworkIndex)
        {
        }

        public void Spend(CellPos cell)
        {
        }

        public void ApplyImpact(int fireworkIndex, CellPos cell)
        {
        }

        public void HideButtonPermanently()
        {
        }
    }
}
