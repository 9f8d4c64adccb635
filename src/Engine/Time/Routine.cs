using System;
using System.Collections;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>The handle of running steps; another routine may yield it to wait for its end.</summary>
public sealed class Routine : Wait
{
    readonly Stack<IEnumerator> _steps = new();
    Wait? _wait;

    internal Routine(Component host, IEnumerator steps)
    {
        Host = host;
        _steps.Push(steps);
    }

    public bool IsRunning { get; private set; } = true;

    protected internal override bool IsOver => !IsRunning;

    internal Component Host { get; }

    internal bool WaitsForFrameEnd => _wait == FrameEnd;

    /// <summary>The frame of the latest step, so that a routine started early in a frame does not take a second one in it.</summary>
    internal long LastFrame { get; private set; }

    public void Stop() => IsRunning = false;

    /// <summary>Takes one step if nothing is being waited for.</summary>
    internal void Step()
    {
        LastFrame = Clock.Frame;
        try
        {
            if (_wait is { IsOver: false })
                return;
            _wait = null;
            Advance();
        }
        catch (Exception exception)
        {
            Stop();
            ConsoleLog.Exception(exception);
        }
    }

    void Advance()
    {
        while (IsRunning && _steps.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                _steps.Pop();
                continue;
            }

            if (steps.Current is IEnumerator inner)
            {
                _steps.Push(inner);
                continue;
            }

            _wait = steps.Current as Wait;
            return;
        }
        Stop();
    }
}
