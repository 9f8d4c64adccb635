/*
 * Checks that PlayWithSpeed plays a state once at a given speed, then calls back and gives the
 * animator its former speed again. One test lets a state run out; the other interrupts it by a
 * second call, another state and a cancellation.
 */
using Tervin.Engine;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Tools;

public sealed class AnimatorExtensionsTests
{
    int _completed;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_state_plays_once_at_its_own_speed(bool loops)
    {
        using var run = new ToolkitRun();
        var animator = Animator(loops);

        var playing = animator.PlayWithSpeed("wave", 2, () => _completed++);
        // Two seconds at speed 2 take one second, so nothing has ended after 0.9 and all is over
        // after 1.1, for a looping state too.
        run.Host.Run(0.9);
        Assert.Equal((0, 2), (_completed, animator.Speed));
        run.Host.Run(0.2);

        Assert.Equal((1, 0.5f, false), (_completed, animator.Speed, playing!.IsRunning));
    }

    [Fact]
    public void Whatever_comes_between_restores_the_speed_and_calls_nobody()
    {
        using var run = new ToolkitRun();
        var animator = Animator();
        animator.PlayWithSpeed("wave", 2, () => _completed++);
        // The second call finds speed 2 in force, yet 0.5 must be what returns later.
        animator.PlayWithSpeed("wave", 4, () => _completed++);
        run.Host.Frames(3);
        animator.Play("rest");
        run.Host.Frames(3);
        Assert.Equal(0.5f, animator.Speed);

        animator.PlayWithSpeed("wave", 4, () => _completed++);
        animator.CancelSpeedAnimation();
        // Longer than any of these plays would need, so a callback that was not cancelled would be
        // counted.
        run.Host.Run(3);

        Assert.Equal((0, 0.5f), (_completed, animator.Speed));
    }

    static Animator Animator(bool loops = false)
    {
        var animator = new SceneObject("Hippo").Add<Animator>()
            .With(new AnimationState("wave", 2, static _ => { }) { Loops = loops })
            .With(new AnimationState("rest", 2, static _ => { }));
        // Not 1, so that restoring the speed can be told from resetting it.
        animator.Speed = 0.5f;
        return animator;
    }
}
