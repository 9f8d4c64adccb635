using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.View;

/// <summary>
/// One opening of a view, from the first moment to the last. Views animate themselves by its progress, which runs from
/// 0 to 1 and back and can turn round on the way.
/// </summary>
public sealed class ViewOperator
{
    readonly Viewer _viewer;
    ViewStream? _turn;
    bool _isAnimating;
    int _animation;

    internal ViewOperator(Viewer viewer) => _viewer = viewer;

    public event Action? OnStartedOpening;

    public event Action? OnCompletedOpening;

    public event Action? OnStartedClosing;

    public event Action? OnCompletedClosing;

    public event Action<float>? WhileOpening;

    public event Action<float>? WhileClosing;

    /// <summary>Puts everything back after the close; the operator is not used again after it.</summary>
    internal event Action? ResetViewAction;

    /// <summary>Seconds; without any the view is open at once.</summary>
    public float OpeningDuration { get; set; }

    public float ClosingDuration { get; set; }

    public float Progress { get; private set; }

    public ViewState State { get; private set; } = ViewState.Closed;

    /// <summary>Whether the view is in the queue and has not had its turn.</summary>
    internal bool IsWaiting { get; set; }

    /// <summary>Gives the view back, once.</summary>
    internal void Reset()
    {
        var reset = ResetViewAction;
        ResetViewAction = null;
        reset?.Invoke();
    }

    internal void TakeTurn(ViewStream stream)
    {
        IsWaiting = false;
        _turn = stream;
        Open();
    }

    internal void Open()
    {
        if (State is ViewState.Opening or ViewState.Opened)
            return;
        State = ViewState.Opening;
        OnStartedOpening.SafeInvoke();
        // A listener may have turned it round or closed it.
        if (State != ViewState.Opening)
            return;
        if (OpeningDuration > 0)
            Animate();
        else
            CompleteOpening();
    }

    internal void Close()
    {
        if (State is ViewState.Closing or ViewState.Closed)
            return;
        State = ViewState.Closing;
        OnStartedClosing.SafeInvoke();
        if (State != ViewState.Closing)
            return;
        if (ClosingDuration > 0)
            Animate();
        else
            CompleteClosing();
    }

    internal void CloseImmediately()
    {
        if (State == ViewState.Closed)
            return;
        if (State != ViewState.Closing)
        {
            State = ViewState.Closing;
            OnStartedClosing.SafeInvoke();
        }
        if (State == ViewState.Closing)
            CompleteClosing();
    }

    void Animate()
    {
        // Nobody could see it, and whoever waits for the end would wait for the canvas.
        if (!_viewer.IsActive)
        {
            Complete();
            return;
        }
        // An animation that is under way follows the new direction by itself.
        if (_isAnimating)
            return;
        _isAnimating = true;
        _viewer.SwitchedOn += Resume;
        Resume();
    }

    void Resume() => _viewer.StartRoutine(Steps(++_animation));

    IEnumerator Steps(int animation)
    {
        while (animation == _animation)
        {
            var isOpening = State == ViewState.Opening;
            if (Progress == (isOpening ? 1 : 0) || !TryShow(isOpening))
            {
                Complete();
                yield break;
            }
            yield return null;
            if (animation == _animation)
                Progress = Step();
        }
    }

    // A view that cannot show its way is there at once, rather than never.
    bool TryShow(bool isOpening)
    {
        try
        {
            (isOpening ? WhileOpening : WhileClosing).SafeInvoke(Progress);
            return true;
        }
        catch (Exception exception)
        {
            ConsoleLog.Exception(exception);
            return false;
        }
    }

    // The view may have been turned round since the last frame.
    float Step()
    {
        var (target, duration) = State == ViewState.Opening ? (1, OpeningDuration) : (0, ClosingDuration);
        if (duration <= 0)
            return target;
        var step = Clock.Delta / duration;
        return Math.Clamp(target == 1 ? Progress + step : Progress - step, 0, 1);
    }

    // Before the listeners hear of it: one of them may start the next animation.
    void StopAnimating()
    {
        _isAnimating = false;
        _animation++;
        _viewer.SwitchedOn -= Resume;
    }

    void Complete()
    {
        if (State == ViewState.Opening)
            CompleteOpening();
        else
            CompleteClosing();
    }

    void CompleteOpening()
    {
        StopAnimating();
        Progress = 1;
        try
        {
            WhileOpening.SafeInvoke(1);
        }
        finally
        {
            State = ViewState.Opened;
            OnCompletedOpening.SafeInvoke();
        }
    }

    void CompleteClosing()
    {
        StopAnimating();
        Progress = 0;
        try
        {
            WhileClosing.SafeInvoke(0);
        }
        finally
        {
            State = ViewState.Closed;
            TellClosed();
        }
    }

    void TellClosed()
    {
        try
        {
            OnCompletedClosing.SafeInvoke();
        }
        finally
        {
            Leave();
        }
    }

    void Leave()
    {
        try
        {
            Reset();
        }
        finally
        {
            // Whatever happened to this view, the next one must get its turn.
            _turn?.End();
        }
    }
}
