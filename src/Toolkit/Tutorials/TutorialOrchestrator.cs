using System;

namespace Tervin.Trellan.Tutorials;

/// <summary>Brings one tutorial at a time onto the screen and notes how it ended.</summary>
sealed class TutorialOrchestrator(ITutorialOverlay overlay, ITutorialPersistence persistence, Action<string> onStarted, Action<string> onCompleted)
    : ITutorialService
{
    BaseTutorial? _active;
    TutorialTargetHoist? _activeHoist;
    bool _completeOnClose = true;

    public bool IsAnyActive => _active != null;

    public void TryRun(BaseTutorial? tutorial)
    {
        if (tutorial == null || _active != null || persistence.IsCompleted(tutorial.Key))
            return;
        _active = tutorial;
        _completeOnClose = true;
        persistence.MarkStarted(tutorial.Key);
        tutorial.OnRunStarted();

        var model = tutorial.BuildModel();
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
            Close(isCompleted: true);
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
            Close(isCompleted: false);
    }

    public void ForceClose()
    {
        if (_active != null)
            Close(isCompleted: false);
    }

    void Close(bool isCompleted)
    {
        _completeOnClose = isCompleted;
        overlay.CloseImmediately();
    }

    void End()
    {
        _activeHoist?.Restore();
        _activeHoist = null;
        var (tutorial, isCompleted) = (_active, _completeOnClose);
        _active = null;
        _completeOnClose = true;
        if (tutorial == null)
            return;
        if (isCompleted)
            persistence.MarkCompleted(tutorial.Key);
        tutorial.OnRunCompleted();
        if (isCompleted)
            onCompleted(tutorial.Key);
    }
}
