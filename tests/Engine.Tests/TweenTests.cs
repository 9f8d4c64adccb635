using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class TweenTests : IDisposable
{
    readonly HeadlessProgram _program = new();

    HeadlessHost Host => _program.Host;

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_sequence_calls_everything_once_in_order_even_when_a_frame_jumps_over_it()
    {
        var calls = new List<string>();
        var thing = new SceneObject("Thing").Transform;
        var sequence = Tweens.Sequence()
            .Call(() => calls.Add("start"))
            .Append(thing.MoveXTo(10, 0.5))
            .Call(() => calls.Add($"at {thing.AnchoredPosition.X}"))
            .Append(thing.MoveXTo(30, 0.5).With(Eases.Linear));
        sequence.Repeat(2).OnComplete(() => calls.Add("end"));

        Host.Frames();
        Assert.Equal(["start"], calls);
        Host.Run(0.75);
        Assert.InRange(thing.AnchoredPosition.X, 19, 21);
        Host.Run(2);

        Assert.Equal(["start", "at 10", "start", "at 10", "end"], calls);
        Assert.Equal(30, thing.AnchoredPosition.X);
    }

    [Fact]
    public void A_movement_can_be_scrubbed_back_and_forth_without_its_calls()
    {
        var calls = 0;
        var thing = new SceneObject("Thing").Transform;
        var sequence = Tweens.Sequence().Append(thing.MoveXTo(10, 1).With(Eases.Linear)).Call(() => calls++).Append(thing.MoveXTo(0, 1).With(Eases.Linear));

        foreach (var (time, x) in new[] { (1.5, 5f), (0.25, 2.5f), (2, 0f), (0.5, 5f) })
        {
            sequence.GoTo(time);
            Host.Frames(3);
            Assert.Equal(x, thing.AnchoredPosition.X, 3);
        }
        Assert.Equal(0, calls);
    }

    [Fact]
    public void Yoyo_turns_round_and_an_endless_loop_ends_at_its_goal_when_completed()
    {
        var thing = new SceneObject("Thing").Transform;
        var tween = thing.TurnBy(360, 1).With(Eases.Linear).Repeat(-1, LoopKind.Yoyo);
        Host.Frames();
        Host.Run(1.25);
        Assert.InRange(thing.Angles.Z, 262, 272);

        thing.TurnTo(5, 1);
        tween.Kill(complete: true);
        Assert.Equal(0, thing.Angles.Z, 3);
    }

    [Fact]
    public void An_endless_movement_that_starts_over_completes_at_its_goal()
    {
        var thing = new SceneObject("Thing").Transform;
        thing.MoveXTo(8, 1).Repeat(-1).Complete();
        Assert.Equal(8, thing.AnchoredPosition.X);
    }

    [Fact]
    public void A_sequence_played_again_calls_everything_again_also_inside_another()
    {
        var calls = new List<string>();
        var thing = new SceneObject("Thing").Transform;
        var inner = Tweens.Sequence().Call(() => calls.Add("inner"));
        var move = thing.MoveXTo(10, 0.1).OnComplete(() => calls.Add("moved"));
        var outer = Tweens.Sequence().Call(() => calls.Add("start")).Append(inner.Wait(0.1)).Append(move).Wait(1);
        Host.Run(0.5);
        outer.Restart();
        Host.Run(0.5);
        Assert.Equal(["start", "inner", "moved", "start", "inner", "moved"], calls);

        outer.Kill();
        Assert.False(move.IsAlive);
    }

    [Fact]
    public void A_movement_that_fails_ends_alone()
    {
        var thing = new SceneObject("Thing").Transform;
        var failing = Tweens.Number(0, 1, 1, static _ => throw new InvalidOperationException("broken on purpose"));
        thing.MoveXTo(8, 0.1);
        Host.Run(0.5);
        Assert.False(failing.IsAlive);
        Assert.Equal(8, thing.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(WhenDisabled.PlayOn, true, 0)]
    [InlineData(WhenDisabled.Kill, false, 0)]
    [InlineData(WhenDisabled.Complete, false, 8)]
    public void A_tied_movement_does_as_told_when_its_object_is_hidden(WhenDisabled choice, bool isAlive, float x)
    {
        var thing = new SceneObject("Thing");
        var tween = thing.Transform.MoveXTo(8, 10).TiedTo(thing, choice);
        thing.Active = false;
        Host.Frames();
        Assert.Equal(isAlive, tween.IsAlive);
        Assert.Equal(x, thing.Transform.AnchoredPosition.X, 1);

        thing.DestroyNow();
        Host.Frames();
        Assert.False(tween.IsAlive);
    }

    [Fact]
    public void A_tied_movement_does_nothing_more_once_its_object_is_given_up()
    {
        var thing = new SceneObject("Thing");
        var calls = 0;
        Tweens.Call(0.1, thing.Destroy);
        // Due in the same frame, at whose end the object goes.
        Tweens.Call(0.1, () => calls++).TiedTo(thing);
        Host.Run(0.2);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void Playing_tweens_allocate_nothing()
    {
        for (var i = 0; i < 20; i++)
        {
            var thing = new SceneObject("Thing").Transform;
            thing.MoveTo(new Vector2(5, 5), 1000);
            Tweens.Sequence().Append(thing.ScaleTo(2, 900)).Join(thing.TurnTo(90, 900));
            thing.Shake(new Vector2(3, 3), 1000);
        }
        Host.Frames(200);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Every_ease_starts_at_zero_and_ends_at_one()
    {
        foreach (var field in typeof(Eases).GetFields())
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.True(MathF.Abs(ease(0)) < 1e-3f && MathF.Abs(ease(1) - 1) < 1e-3f, field.Name);
        }
    }
}
