/*
 * Checks streams, which call their followers one at a time and move on only when the current turn
 * is ended. The constructor registers two kinds in the project context: Steps, which is used up
 * after one run, and Routine, which may be played repeatedly. Followers and commands go through
 * the speaker, and the tests end turns by hand on the stream object they played. The order of
 * names in the call list shows who had a turn.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class StreamTests : IDisposable
{
    readonly TestProgram _program;
    readonly Speaker _speaker = new();
    readonly List<string> _calls = [];

    public StreamTests() => _program = new TestProgram(project: c =>
    {
        c.Register<Speaker>().FromInstance(_speaker).NonLazy();
        c.RegisterStream<Steps>();
        c.RegisterStream<Routine>();
    });

    public void Dispose() => _program.Dispose();

    [Fact]
    public void Each_follower_holds_the_turn_until_it_ends()
    {
        var stream = new Steps();
        Follow("third", 3);
        Follow("first", 1);
        Follow("second", 2);

        _speaker.PlayStream(stream);
        // A second stream of the same kind is ignored while the first is in progress; otherwise
        // "first" would appear twice.
        _speaker.PlayStream(new Steps());
        Assert.Equal(["first"], _calls);

        stream.End();
        // Whoever comes late still has a turn, before those that wait.
        Follow("early", 0);
        stream.End();
        stream.End();
        Assert.Equal(["first", "second", "early", "third"], _calls);

        stream.End();
        Assert.Equal(StreamState.Finished, stream.State);
        // The followers left with the finished stream, so this new one finds nobody to call and
        // the count stays at 4.
        _speaker.PlayStream(new Steps());
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void A_paused_stream_lets_the_turn_in_progress_end_and_then_waits()
    {
        var stream = new Steps();
        Follow("a", 0);
        Follow("b", 0);
        Follow("c", 0);
        _speaker.PlayStream(stream);

        _speaker.PauseStream<Steps>();
        // Unpausing must not hand on the turn that a still holds. Only the End below brings b.
        _speaker.UnpauseStream<Steps>();
        stream.End();
        Assert.Equal(["a", "b"], _calls);

        _speaker.PauseStream<Steps>();
        stream.End();
        // The first End closes b's turn, and this one has no turn to close. It must not use up
        // c's, which comes after the pause.
        stream.End();
        Assert.Equal((StreamState.Paused, 2), (stream.State, _calls.Count));
        _speaker.UnpauseStream<Steps>();
        Assert.Equal(["a", "b", "c"], _calls);
    }

    [Fact]
    public void Followers_stay_only_with_a_stream_for_several_uses()
    {
        _speaker.FollowStream<Routine>(routine =>
        {
            _calls.Add("routine");
            // Ends its own turn inside the call, so the stream is finished when PlayStream returns
            // and the next one can be played.
            routine.End();
        });
        Follow("stopped", 0);

        _speaker.PlayStream(new Steps());
        _speaker.StopStream<Steps>();
        _speaker.PlayStream(new Steps());
        _speaker.PlayStream(new Routine());
        _speaker.PlayStream(new Routine());

        Assert.Equal(["stopped", "routine", "routine"], _calls);
    }

    void Follow(string name, int order) => _speaker.FollowStream<Steps>(_ => _calls.Add(name), order);

    sealed class Steps : Stream;

    sealed class Routine : Stream
    {
        public override bool IsMultipleUse => true;
    }
}
