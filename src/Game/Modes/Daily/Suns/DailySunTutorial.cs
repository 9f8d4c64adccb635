/*
 * Runs the lesson that points at the word carrying the sun. The scene loading stream asks for it
 * if that word has a view, and BuildModel then places the arrow from the word list's layout. Any
 * found word completes it, whether or not it carried the sun.
 */
using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;
using Velk.Board.Lessons;
using Velk.Board.Session;

namespace Velk.Modes.Daily;

/// <summary>Points at the first sun.</summary>
public sealed class DailySunTutorial : BaseTutorial
{
    const int AfterHelpers = 100;

    [Resolve] readonly DailySunController _suns = null!;
    [Resolve] readonly DailyWordListViewController _wordList = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;

    public override string Key => "daily-sun";

    public override TutorialDataModel BuildModel()
    {
        // The drop is the foot of the saying minus the word's lower edge, in world units, so it is
        // negative while rows or the voice lie beneath the word.
        var word = _wordList.GetWordView(_suns.CurrentSunWord)?.Transform;
        // Right below its word, the arrow would lie on the saying.
        var drop = word == null ? 0 : _wordList.Foot - word.ToWorld(new(0, word.Rect.Bottom)).Y;
        return new()
        {
            Target = word,
            TextLocalizationKey = "DailySunTutorialText",
            TextPlace = _layout.PlaceLesson(),
            StartDelayInSeconds = 0.3f,
            NeedsFade = false,
            NeedsCloseButton = true,
            Arrow = ListArrow.At(word, new Vector2(0, drop)),
        };
    }

    protected override void SubscribeTriggers()
    {
        this.FollowStream<SceneLoadingStream>(Begin, AfterHelpers);
        this.FollowEvent<WordFoundEvent>(Complete);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowEvent<WordFoundEvent>(Complete);
    }

    void Begin(SceneLoadingStream stream)
    {
        // The stream is ended whether or not a lesson follows. With all words found there is no
        // sun word, and nothing is requested.
        stream.End();
        if (_wordList.GetWordView(_suns.CurrentSunWord) != null)
            RequestRun();
    }
}
