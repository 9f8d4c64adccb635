/*
 * Checks how services hear of frames, focus, pause and quitting through MonoActionManager, and how
 * lists of actions survive a member that throws. Count and Fail are the listeners used for this:
 * one writes to the shared list, the other throws. One test also measures that idle frames
 * allocate no memory.
 */
using System;
using System.Collections.Generic;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Tools;

public sealed class MonoActionManagerTests
{
    readonly List<string> _heard = [];

    [Fact]
    public void Services_hear_of_frames_and_of_what_happens_to_the_program_whoever_fails()
    {
        using var run = new ToolkitRun();
        var program = run.Get<MonoActionManager>();
        program.AddPauseListener(paused => _heard.Add($"paused {paused}"));
        program.AddFocusListener(focused => _heard.Add($"focused {focused}"));
        program.AddQuitListener(() => _heard.Add("quit"));
        // Fail comes before Count, so its exception must not stop the others. It is logged in both
        // frames, so it also stays registered.
        program.AddUpdateListener(Fail);
        program.AddUpdateListener(Count);
        run.Log.Clear();

        run.Host.Frames(2);
        program.RemoveUpdateListener(Count);
        program.RemoveUpdateListener(Fail);
        run.Host.Focus(false);
        run.Host.Pause(true);
        run.Host.Pause(false);
        // Closing tells a pause of its own before the quit, hence the second "paused True".
        run.Host.Close();

        Assert.Equal(["frame", "frame", "focused False", "paused True", "paused False", "paused True", "quit"], _heard);
        Assert.Equal(2, run.Log.FindAll(line => line == "Fail method is broken.").Count);
    }

    [Fact]
    public void Frames_in_which_nothing_happens_allocate_nothing()
    {
        using var run = new ToolkitRun();
        run.Get<KeystrokeListener>();
        run.Get<MonoActionManager>().AddUpdateListener(static () => { });
        // What is allocated only once, at the start or on first use, must be over before the
        // measuring begins, and so must pending saves.
        run.Host.Run(20);
        run.Settle();

        // Counts this thread alone, so work on other threads does not disturb the result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        run.Host.Frames(30);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Of_a_list_only_what_works_is_kept()
    {
        using var run = new ToolkitRun();
        Action? list = Count;
        list += Fail;
        list += Count;

        // The first call runs Count twice and returns the list without Fail; the second runs Count
        // twice more. That makes four entries and a single log line.
        list = list.CleanInvoke();
        list.SafeInvoke();

        Assert.Equal(4, _heard.Count);
        Assert.Single(run.Log, "Fail method is broken.");
        // Dividing by zero throws, and SafeInvoke then returns the default value of int.
        Assert.Equal(0, new Func<int, int>(divisor => 1 / divisor).SafeInvoke(0));
    }

    void Count() => _heard.Add("frame");

    /// <summary>
    /// The method's name is part of the expected log line, so renaming it breaks the tests.
    /// </summary>
    static void Fail() => throw new InvalidOperationException();
}
