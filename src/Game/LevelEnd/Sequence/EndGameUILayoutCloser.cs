using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;
using Velk.Board.Layouts;

namespace Velk.LevelEnd;

/// <summary>Clears the screen of everything but the words, which have their own way to go.</summary>
public sealed class EndGameUILayoutCloser : IInitializable, IDismissible
{
    static readonly string[] Staying = [LayoutKeys.Board, LayoutKeys.WordList];

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;

    public void Initialize() => this.FollowStream<LevelCompletedStream>(Close, LevelCompletedStream.Order.Prepare);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(Close);

    void Close(LevelCompletedStream stream)
    {
        _gameUILayout.CloseAnimated(Staying, null);
        stream.End();
    }
}
