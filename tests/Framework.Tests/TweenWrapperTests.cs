/*
 * Checks a wrapper that moves a tween to chosen points and runs callbacks for what the move meets.
 * The constructor adds one callback of each kind, and each writes a phrase into a shared list, so
 * a test can compare the whole order of events. The tween also writes its value into a field,
 * which shows that the movement itself followed.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.Animation;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class TweenWrapperTests : IDisposable
{
    readonly TestProgram _program = new();
    readonly List<string> _calls = [];
    readonly TweenWrapper _wrapper;
    float _shown;

    public TweenWrapperTests()
    {
        // Runs from 0 to 10 in one second at an even pace, so the shown number is ten times the
        // time, and plain and normalized positions are the same.
        _wrapper = new TweenWrapper(Tweens.Number(0, 10, 1, value => _shown = value).With(Eases.Linear));
        _wrapper.AddCallback(new TweenForwardStartCallback(() => _calls.Add("leaves start")));
        _wrapper.AddCallback(new TweenForwardEndCallback(() => _calls.Add("at end")));
        _wrapper.AddCallback(new TweenBackwardStartCallback(() => _calls.Add("leaves end")));
        _wrapper.AddCallback(new TweenBackwardEndCallback(() => _calls.Add("at start")));
        _wrapper.AddCallback(new TweenForwardCheckpointCallback(0.5f, () => _calls.Add("over half")));
        _wrapper.AddCallback(new TweenBackwardNormalizedCheckpointCallback(0.5f, () => _calls.Add("under half")));
    }

    public void Dispose() => _program.Dispose();

    /// <summary>
    /// Moves beyond the range are held at its ends: 1.5 counts as 1 and -1 as 0. Moving to the same
    /// point again adds no call. Arriving at an end turns the direction round, so a wrapper at 1
    /// reports Backward and one at 0 Forward.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0.3f, 0.6f, 1 }, "leaves start, over half, at end", 1, TweenDirection.Backward)]
    [InlineData(new[] { 0.3f, 0.3f }, "leaves start", 0.3f, TweenDirection.Forward)]
    [InlineData(
        new[] { 1.5f, 0.6f, 0.4f, -1 }, "at end, leaves end, over half, leaves end, under half, at start", 0, TweenDirection.Forward)]
    [InlineData(new[] { 1f, 0 }, "at end, leaves end, over half, leaves start, at start, under half", 0, TweenDirection.Forward)]
    public void Callbacks_run_for_the_points_that_a_move_meets(float[] moves, string expected, float time, TweenDirection direction)
    {
        foreach (var move in moves)
            _wrapper.GoToNormalized(move);

        Assert.Equal(expected, string.Join(", ", _calls));
        Assert.Equal((time, direction), (_wrapper.CurrentTime, _wrapper.Direction));
        Assert.Equal(time * 10, _shown, 0.001f);
    }

    [Fact]
    public void The_movement_stays_where_it_was_put_until_it_is_let_go()
    {
        _wrapper.GoTo(0.4f);
        // Twice the length of the tween. If it played on by itself, the number would reach 10
        // instead of staying at 4.
        _program.Host.Run(2);
        Assert.Equal(4, _shown, 0.001f);

        _wrapper.Dispose();
        Assert.Throws<ObjectDisposedException>(() => _wrapper.GoTo(1));
    }
}
