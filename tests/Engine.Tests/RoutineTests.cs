/*
 * Checks when the steps of a routine run and what ends it. A test starts iterators on a Host
 * component and lets frames pass; the iterators write into _steps, and the test compares that list
 * with what should have run by then.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class RoutineTests
{
    readonly List<string> _steps = [];

    [Fact]
    public void Steps_run_at_once_then_one_a_frame_and_wait_for_what_they_yield()
    {
        using var program = new HeadlessProgram();
        var host = new SceneObject("Host").Add<Host>();
        var isReady = false;

        host.StartRoutine(Steps(() => isReady));
        Assert.Equal(["first"], _steps);
        program.Host.Frames();
        Assert.Equal(["first", "next frame"], _steps);
        // 0.4 seconds are short of the half second and add nothing; 0.2 more go past it.
        program.Host.Run(0.4);
        Assert.Equal(2, _steps.Count);
        program.Host.Run(0.2);
        Assert.Equal("half a second", _steps[^1]);
        isReady = true;
        program.Host.Frames(2);
        // Three steps in two frames: Inner begins in the very frame in which it is yielded, and
        // only its own null costs another.
        Assert.Equal(["condition", "inner", "after inner"], _steps[3..]);
    }

    [Fact]
    public void A_failing_step_ends_its_routine_only_and_a_hidden_host_ends_all()
    {
        using var program = new HeadlessProgram();
        var host = new SceneObject("Host").Add<Host>();
        var failing = host.StartRoutine(Failing());
        var counting = host.StartRoutine(Counting());

        program.Host.Frames(3);
        Assert.False(failing.IsRunning);
        Assert.Contains("broken on purpose", program.Log);
        // One count at the start and one in each of three frames. The failing routine shares the
        // host and has not disturbed it.
        Assert.Equal(4, _steps.Count);

        host.Object.Active = false;
        program.Host.Frames(3);
        Assert.False(counting.IsRunning);
        Assert.Equal(4, _steps.Count);
    }

    [Fact]
    public void A_first_step_that_hides_its_host_is_the_last()
    {
        using var program = new HeadlessProgram();
        var host = new SceneObject("Host").Add<Host>();
        host.StartRoutine(Hiding());
        program.Host.Frames(3);
        Assert.Equal(["hides"], _steps);

        IEnumerator Hiding()
        {
            _steps.Add("hides");
            // Happens while StartRoutine is still running the first step, before the routine has
            // come to any yield.
            host.Object.Active = false;
            yield return null;
            _steps.Add("goes on");
        }
    }

    IEnumerator Steps(Func<bool> condition)
    {
        _steps.Add("first");
        yield return null;
        _steps.Add("next frame");
        yield return Wait.Seconds(0.5);
        _steps.Add("half a second");
        yield return Wait.Until(condition);
        _steps.Add("condition");
        yield return Inner();
        _steps.Add("after inner");
    }

    IEnumerator Inner()
    {
        _steps.Add("inner");
        yield return null;
    }

    IEnumerator Counting()
    {
        // Has no end of its own, so what stops it must come from the host.
        while (true)
        {
            _steps.Add("count");
            yield return null;
        }
    }

    static IEnumerator Failing()
    {
        // Puts the failure into a later frame instead of into the call of StartRoutine.
        yield return null;
        throw new InvalidOperationException("broken on purpose");
    }

    sealed class Host : Component;
}
