using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;

namespace Velk.LevelEnd;

/// <summary>Clears the screen of everything but the words, which have their own way to go. A lesson goes with what it is about.</summary>
public sealed class EndGameUILayoutCloser : IInitializable, IDismissible
{
    static readonly string[] Staying = [LayoutKeys.Board, LayoutKeys.WordList];

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly TutorialRegistry _lessons = null!;
    [Resolve] readonly ITutorialService _tutorials = null!;

    public void Initialize() => this.FollowStream<LevelCompletedStream>(Close, LevelCompletedStream.Order.Prepare);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(Close);

    void Close(LevelCompletedStream stream)
    {
        foreach (var lesson in _lessons.All)
            _tutorials.Hide(lesson);
        _gameUILayout.CloseAnimated(Staying, null);
        stream.End();
    }
}
