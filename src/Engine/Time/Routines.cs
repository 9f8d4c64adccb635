/*
 * Drives coroutines for components from one shared list. Start runs a routine's first step at once
 * and lists it only if it is still running. From then on Step advances those that wait for a later
 * frame, and EndFrame those that wait for the end of this one. A stopped routine keeps its place
 * until Step sweeps the list, so indexes hold while routines stop each other.
 */
using System.Collections;
using System.Collections.Generic;

namespace Tervin.Engine;

static class Routines
{
    static readonly List<Routine> Running = [];

    public static Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (!host.Exists() || !host.IsActive)
        {
            ConsoleLog.Error($"A routine needs an active host, and \"{host.Object.Name}\" is not.");
            routine.Stop();
            return routine;
        }

        routine.Step();
        // The first step may have hidden the host, or removed it.
        if (!host.Exists() || !host.IsActive)
            routine.Stop();
        if (routine.IsRunning)
            Running.Add(routine);
        return routine;
    }

    public static void StopAll(Component host)
    {
        for (var i = 0; i < Running.Count; i++)
        {
            if (Running[i].Host == host)
                Running[i].Stop();
        }
    }

    public static void Step()
    {
        for (var i = 0; i < Running.Count; i++)
        {
            // Count is read afresh each round, so routines added by a step are visited too; the
            // frame test passes over those already stepped in this frame.
            if (Running[i] is { IsRunning: true, WaitsForFrameEnd: false } routine && routine.LastFrame < Clock.Frame)
                routine.Step();
        }
        Running.RemoveAll(static r => !r.IsRunning);
    }

    public static void EndFrame()
    {
        // Taken beforehand, so a routine added by one of these steps is left for a later call.
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            if (Running[i] is { IsRunning: true, WaitsForFrameEnd: true } routine)
                routine.Step();
        }
    }

    public static void Clear() => Running.Clear();
}
