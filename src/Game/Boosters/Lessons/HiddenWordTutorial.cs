/*
 * Points at a covered word in the list once the scene is ready, provided there is one. A run
 * starts a timer that completes the lesson; a found word completes it sooner. The timer field also
 * serves as the sign that the lesson is on show, so OnRunStarted and OnRunCompleted must keep it
 * in step.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Tutorials;
using Velk.Board.Covers;
using Velk.Board.Layouts;
using Velk.Board.Lessons;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Boosters;

/// <summary>Explains the first covered word. It goes by itself when the player finds any word, or after a while.</summary>
public sealed class HiddenWordTutorial : BaseTutorial
{
    const float AUTO_DISMISS_SECONDS = 15;

    [Resolve] readonly WordListViewController _wordList = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;
    [Resolve] readonly WordCoverRegistry _covers = null!;

    /// <summary>
    /// Not null exactly between OnRunStarted and OnRunCompleted; CompleteIfShown relies on this.
    /// </summary>
    Tween? _autoDismiss;

    public override string Key => "hidden-word";

    /// <summary>
    /// Searched anew at each read, in the order of the spawned views. A style counts as covering
    /// when its enum value is above Open, so the order of HiddenStyle matters. Null when the list
    /// has no view or no word is covered.
    /// </summary>
    Transform? TopmostCoveredWord => _wordList.View?.SpawnedViews
        .FirstOrDefault(word => _covers.TryGet(word.PlainWord, out var style) && style > HiddenStyle.Open)?.Transform;

    public override TutorialDataModel BuildModel() => new()
    {
        Target = TopmostCoveredWord,
        TextLocalizationKey = "HiddenWordTutorialText",
        TextPlace = _layout.PlaceLesson(),
        StartDelayInSeconds = 0.5f,
        NeedsFade = false,
        NeedsCloseButton = true,
        Arrow = ListArrow.At(TopmostCoveredWord),
    };

    public override void OnRunStarted() => _autoDismiss = Tweens.Call(AUTO_DISMISS_SECONDS, Complete).InRealTime();

    public override void OnRunCompleted()
    {
        // Stops the timer when a found word or the close button came first, so that it can't
        // complete the lesson a second time.
        _autoDismiss?.Kill();
        _autoDismiss = null;
    }

    protected override void SubscribeTriggers()
    {
        this.FollowStream<SceneLoadingStream>(Ask, SceneLoadingStream.Order.SceneReady);
        this.FollowEvent<WordFoundEvent>(CompleteIfShown);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowStream<SceneLoadingStream>(Ask);
        this.UnfollowEvent<WordFoundEvent>(CompleteIfShown);
    }

    void Ask(SceneLoadingStream stream)
    {
        try
        {
            if (TopmostCoveredWord != null)
                RequestRun();
        }
        finally
        {
            stream.End();
        }
    }

    void CompleteIfShown()
    {
        // Words are found in levels where the lesson isn't showing too; without this check such a
        // word would complete a lesson nobody has seen.
        if (_autoDismiss != null)
            Complete();
    }
}
