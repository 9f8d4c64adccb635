using System;
using System.Collections.Generic;
using System.IO.Pipes;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class SecondStartTests
{
    readonly string _folder = Guid.NewGuid().ToString();

    [Fact]
    public async Task What_a_second_start_wants_reaches_the_program_that_runs_with_the_same_data()
    {
        Assert.False(Doorbell.Ring(_folder, ""));
        using var bell = new Doorbell(_folder);
        // Wayland gives this to a program that the player starts.
        Environment.SetEnvironmentVariable("XDG_ACTIVATION_TOKEN", "its right to the front");
        foreach (var request in new[] { "velk://place?name=Zürich&x=1\t2", "" })
            Assert.Equal([(request, "its right to the front")], await HearWhile(bell, () => Assert.True(Doorbell.Ring(_folder, request))));
        Assert.Empty(await HearWhile(bell, () => Assert.False(Doorbell.Ring(_folder + "2", ""))));
    }

    [Fact]
    public async Task While_the_program_hangs_nobody_is_answered_and_nothing_is_done_later()
    {
        using var bell = new Doorbell(_folder);
        Assert.False(Doorbell.Ring(_folder, "given up"));
        var heard = await HearWhile(bell, () => Assert.True(Doorbell.Ring(_folder, "again")));
        Assert.Equal("again", Assert.Single(heard).Request);
    }

    [Fact]
    public async Task Whoever_talks_without_end_or_says_nothing_keeps_nobody_else_out()
    {
        using var bell = new Doorbell(_folder);
        var heard = await HearWhile(bell, () =>
        {
            Assert.False(Doorbell.Ring(_folder, new string('x', 10_000)));
            using var silent = new NamedPipeClientStream(".", Doorbell.NameOf(_folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly);
            silent.Connect(1000);
            Assert.True(SpinWait.SpinUntil(() => Doorbell.Ring(_folder, "after"), 5000));
        });
        Assert.Equal("after", Assert.Single(heard).Request);
    }

    /// <summary>Looks after the bell as the loop that draws does.</summary>
    static async Task<List<(string Request, string Token)>> HearWhile(Doorbell bell, Action rings)
    {
        var heard = new List<(string, string)>();
        var ringing = Task.Run(rings);
        for (var rest = 50; rest > 0; rest -= ringing.IsCompleted ? 1 : 0)
        {
            while (bell.TryTake(out var request, out var token))
                heard.Add((request, token));
            await Task.Delay(1);
        }
        await ringing;
        return heard;
    }
}
