using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

/// <summary>Explains the first bonus round, while its clock waits.</summary>
public sealed class BonusFirstSeenTutorial : BaseTutorial
{
    [Resolve] readonly BonusLevelController _round = null!;
    [Resolve] readonly BonusTimerService _timer = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;

    bool _isRunning;

    public override string Key => "bonus_level";

    public override TutorialDataModel BuildModel() => new()
    {
        TextLocalizationKey = "BonusLevelTutorialText",
        TextFormatArg = _round.Word,
        TextPlace = _layout.PlaceLesson(),
        StartDelayInSeconds = 0.5f,
        NeedsFade = false,
        NeedsCloseButton = true,
    };

    public override void OnRunStarted()
    {
        _isRunning = true;
        _timer.Pause();
    }

    public override void OnRunCompleted()
    {
        _isRunning = false;
        _timer.Resume();
    }

    protected override void SubscribeTriggers()
    {
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.SceneReady);
        this.FollowEvent<DragSelectionStartedEvent>(Understand);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowEvent<DragSelectionStartedEvent>(Understand);
    }

    void Begin(SceneLoadingStream stream)
    {
        try
        {
            RequestRun();
        }
        finally
        {
            stream.End();
        }
    }

    void Understand()
    {
        if (_isRunning)
            Complete();
    }
}
