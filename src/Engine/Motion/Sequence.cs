/*
 * Keeps tweens and calls as steps sorted by start time and plays them from its own position. The
 * base class calls Show with the new and the previous position; Show walks the steps forwards or
 * backwards and moves those that lie between. An added tween is marked as nested, so Tweens drops
 * it and only the sequence moves it from then on.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Movements, pauses and calls on one line of time.</summary>
public sealed class Sequence : Tween
{
    readonly List<Step> _steps = [];
    double _length;
    /// <summary>
    /// Start of the step or pause added last, which is where Join puts its tween.
    /// </summary>
    double _lastStart;

    public override double Duration => _length;

    /// <summary>Plays after everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(_length, tween);

    /// <summary>Plays together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(double time, Tween tween)
    {
        if (double.IsInfinity(tween.FullDuration))
            throw new ArgumentException("An endless movement has no place in a sequence: nothing could follow it.");
        tween.IsNested = true;
        // The length is read once, here, so set the delay and loops of a tween before adding it.
        Add(new Step(time, tween.FullDuration, tween, null));
        return this;
    }

    public Sequence Wait(double seconds)
    {
        _lastStart = _length;
        _length += seconds;
        return this;
    }

    public Sequence Call(Action action) => Call(_length, action);

    public Sequence Call(double time, Action action)
    {
        Add(new Step(time, 0, null, action));
        return this;
    }

    /// <summary>
    /// Nothing to take here: a nested tween takes its start values when it is first reached, so it
    /// can carry on from where an earlier step left the object.
    /// </summary>
    protected override void Capture()
    {
    }

    protected override void Show(double position, double before, bool isQuiet)
    {
        if (position >= before)
        {
            for (var i = 0; i < _steps.Count; i++)
                Forwards(_steps[i], position, before, isQuiet);
        }
        else
        {
            // In reverse, so that where two steps move the same value, the earlier one has the
            // last word.
            for (var i = _steps.Count - 1; i >= 0; i--)
                Backwards(_steps[i], position, before, isQuiet);
        }
    }

    /// <summary>
    /// Nested tweens are no longer in the list of Tweens, so they are ended here, which also runs
    /// their OnKill actions.
    /// </summary>
    protected override void OnEnded()
    {
        for (var i = 0; i < _steps.Count; i++)
            _steps[i].Tween?.Kill();
    }

    static void Forwards(in Step step, double position, double before, bool isQuiet)
    {
        // Skips steps still to come and those already finished. A call at 2 runs on the way from
        // 1.9 to 2, but not again from 2 to 2.1. A previous position of -1 lets steps at 0 play.
        if (step.Start > position || step.End <= before && before >= 0 && step.Start <= before)
            return;
        // Held at the step's end, so a tween still reaches its goal when one long frame passes
        // over it.
        step.Tween?.MoveTo(Math.Min(position, step.End) - step.Start, isQuiet);
        if (isQuiet)
            return;
        Run(step.Call);
        // A nested tween is moved by MoveTo alone, which does not report completion. The skip
        // above keeps this from repeating on the next frame.
        if (position >= step.End)
            step.Tween?.TellCompleted();
    }

    static void Backwards(in Step step, double position, double before, bool isQuiet)
    {
        // Both borders are left out: from 3 back to 1, a call at 2 runs, while calls at 3 and 1 do
        // not.
        if (step.End <= position || step.Start >= before)
            return;
        if (step.Tween != null)
            step.Tween.MoveTo(Math.Max(0, position - step.Start), isQuiet);
        else if (!isQuiet)
            Run(step.Call);
    }

    void Add(Step step)
    {
        // In order of time; those of the same moment in the order they were added.
        var index = _steps.FindLastIndex(s => s.Start <= step.Start) + 1;
        _steps.Insert(index, step);
        _lastStart = step.Start;
        // A step inside the present length leaves it as it is; one that reaches further extends
        // it.
        _length = Math.Max(_length, step.End);
    }

    readonly record struct Step(double Start, double Length, Tween? Tween, Action? Call)
    {
        public double End => Start + Length;
    }
}
