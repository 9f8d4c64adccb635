/*
 * Holds at most one running tutorial, from TryRun until the overlay reports through OnClosed that
 * it is gone. The button, Complete, Hide and ForceClose all lead through the overlay to End, which
 * puts the target back and reports completion if Count was called before.
 */
using System;

namespace Tervin.Trellan.Tutorials;

/// <summary>Brings one tutorial at a time onto the screen and notes how it ended.</summary>
sealed class TutorialOrchestrator(ITutorialOverlay overlay, ITutorialPersistence persistence, Action<string> onStarted, Action<string> onCompleted)
    : ITutorialService
{
    BaseTutorial? _active;
    TutorialTargetHoist? _activeHoist;
    bool _isCompleted;

    public bool IsAnyActive => _active != null;

    public void TryRun(BaseTutorial? tutorial)
    {
        if (tutorial == null || _active != null || persistence.IsCompleted(tutorial.Key))
            return;
        _active = tutorial;
        _isCompleted = false;
        persistence.MarkStarted(tutorial.Key);
        tutorial.OnRunStarted();

        var model = tutorial.BuildModel();
        // Set before Open, so that even a tutorial that closes at once finds its way to End.
        model.OnAccepted = Count;
        model.OnClosed = End;
        if (tutorial.HoistTargetAboveOverlay)
            _activeHoist = TutorialTargetHoist.Apply(model.Target, overlay.CanvasSortingOrder + 1);
        overlay.Open(model);
        onStarted(tutorial.Key);
    }

    public void Complete(BaseTutorial? tutorial)
    {
        if (tutorial == null)
            return;
        if (tutorial == _active)
        {
            // Count comes first, since closing runs End, which reads the flag and does the
            // reporting.
            Count();
            overlay.CloseImmediately();
            return;
        }
        if (persistence.IsCompleted(tutorial.Key))
            return;
        persistence.MarkCompleted(tutorial.Key);
        // Who did it before the lesson came was never taught.
        if (persistence.WasStarted(tutorial.Key))
            onCompleted(tutorial.Key);
    }

    public void Hide(BaseTutorial? tutorial)
    {
        if (tutorial != null && tutorial == _active)
            overlay.CloseImmediately();
    }

    public void ForceClose()
    {
        if (_active != null)
            overlay.CloseImmediately();
    }

    // At once: whoever leaves while the card still fades has read it.
    void Count()
    {
        _isCompleted = true;
        persistence.MarkCompleted(_active!.Key);
    }

    void End()
    {
        _activeHoist?.Restore();
        _activeHoist = null;
        // Taken aside and cleared before anyone is told: OnRunCompleted may start the next
        // tutorial, which TryRun would refuse while _active is set, and which resets the flag.
        var (tutorial, isCompleted) = (_active, _isCompleted);
        _active = null;
        tutorial?.OnRunCompleted();
        if (tutorial != null && isCompleted)
            onCompleted(tutorial.Key);
    }
}
