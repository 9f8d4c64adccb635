/*
 * Runs a lesson that points at the word on which the first butterfly sits. Each found word leads
 * to Look, which either asks for the lesson or, when it already runs, completes it. _autoDismiss
 * tells the two apart: it is set from OnRunStarted to OnRunCompleted.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;
using Velk.Board.Lessons;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Butterfly;

/// <summary>Points at the first butterfly as soon as the player lets a word go by.</summary>
public sealed class ButterflyFirstSeenTutorial : BaseTutorial
{
    const float AutoDismissSeconds = 15;

    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly WordListViewController _wordList = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;

    Tween? _autoDismiss;

    public override string Key => "butterfly";

    /// <summary>
    /// Null when nothing is being caught or the word has no view; Look then does not ask for the
    /// lesson.
    /// </summary>
    Transform? Word => _butterfly.CatchingWord is { } word && _wordList.TryGetWordView(word, out var view) ? view.Transform : null;

    public override TutorialDataModel BuildModel() => new()
    {
        Target = Word,
        TextLocalizationKey = "ButterflyFirstSeenTutorialText",
        TextPlace = _layout.PlaceLesson(),
        NeedsFade = false,
        NeedsCloseButton = true,
        Arrow = ListArrow.At(Word),
    };

    public override void OnRunStarted() => _autoDismiss = Tweens.Call(AutoDismissSeconds, Complete).InRealTime();

    public override void OnRunCompleted()
    {
        // A lesson that ended early must not be completed again by its timer.
        _autoDismiss?.Kill();
        _autoDismiss = null;
    }

    // After the word was counted.
    protected override void SubscribeTriggers() => this.FollowEvent<WordFoundEvent>(Look, invocationOrder: 100);

    protected override void UnsubscribeTriggers() => this.UnfollowEvent<WordFoundEvent>(Look);

    void Look()
    {
        if (_autoDismiss != null)
            Complete();
        else if (_butterfly.State == ButterflyState.Catching && _data.Data.IsFirstButterfly
            && _butterfly.CatchingMovesLeft == _config.CatchMoveBudget - 1 && Word != null)
            RequestRun();
    }
}
