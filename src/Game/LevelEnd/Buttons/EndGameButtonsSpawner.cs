using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;

namespace Velk.LevelEnd;

/// <summary>Brings the end screen after the celebration.</summary>
public sealed class EndGameButtonsSpawner : IInitializable, IDismissible
{
    [Resolve] readonly EndGameButtonsContextFactory _factory = null!;

    public void Initialize() => this.FollowStream<LevelCompletedStream>(Spawn, LevelCompletedStream.Order.SpawnEndGameUI);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(Spawn);

    void Spawn(LevelCompletedStream stream)
    {
        _factory.Spawn();
        stream.End();
    }
}
