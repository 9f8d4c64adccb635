using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Tutorials;

/// <summary>What tutorials ask to be shown. It reports those that begin and end; with its scene, the running one ends.</summary>
public sealed class TutorialService : ITutorialService, IInitializable, IDismissible
{
    [Resolve] readonly ITutorialOverlay overlay = null!;
    [Resolve] readonly ITutorialPersistence persistence = null!;
    TutorialOrchestrator? _orchestrator;

    public bool IsAnyActive => _orchestrator is { IsAnyActive: true };

    public void Initialize() => _orchestrator = new TutorialOrchestrator(overlay, persistence, OnStarted, OnCompleted);

    public void Dismiss()
    {
        _orchestrator?.ForceClose();
        _orchestrator = null;
    }

    public void TryRun(BaseTutorial? tutorial)
    {
        // The store's pictures show no lessons, and whoever takes them has not learnt anything.
        if (!ScreenShotCapturer.IsAtWork)
            _orchestrator?.TryRun(tutorial);
    }

    public void Complete(BaseTutorial? tutorial) => _orchestrator?.Complete(tutorial);

    public void Hide(BaseTutorial? tutorial) => _orchestrator?.Hide(tutorial);

    static void OnStarted(string key) => Analytics.LogEvent("tutorial_started", [new EventParam("type", key)]);

    void OnCompleted(string key)
    {
        Analytics.LogEvent("tutorial_completed", [new EventParam("type", key)]);
        this.SendEvent(new TutorialCompletedEvent(key));
    }
}
