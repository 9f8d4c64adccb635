using System;
using System.IO.Pipes;
using System.Threading;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class SecondStartTests
{
    readonly string _folder = Guid.NewGuid().ToString();

    [Fact]
    public void What_a_second_start_wants_reaches_the_program_that_runs_with_the_same_data()
    {
        Assert.False(Doorbell.Ring(_folder, ""));
        using var bell = new Doorbell(_folder);
        // Wayland gives this to a program that the player starts.
        Environment.SetEnvironmentVariable("XDG_ACTIVATION_TOKEN", "its right to the front");
        foreach (var request in new[] { "velk://place?name=Zürich&x=1\t2", "" })
        {
            Assert.True(Doorbell.Ring(_folder, request));
            Assert.True(bell.TryTake(out var heard, out var token));
            Assert.Equal((request, "its right to the front"), (heard, token));
        }
        Assert.False(Doorbell.Ring(_folder + "2", ""));
        Assert.False(bell.TryTake(out _, out _));
    }

    [Fact]
    public void Whoever_talks_without_end_or_says_nothing_keeps_nobody_else_out()
    {
        using var bell = new Doorbell(_folder);
        Assert.False(Doorbell.Ring(_folder, new string('x', 10_000)));
        using (var silent = new NamedPipeClientStream(".", Doorbell.NameOf(_folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly))
        {
            silent.Connect(1000);
            SpinWait.SpinUntil(() => Doorbell.Ring(_folder, "after"), 5000);
        }
        Assert.True(bell.TryTake(out var heard, out _));
        Assert.Equal("after", heard);
    }
}
