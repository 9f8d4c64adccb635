using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;

namespace Velk.LevelEnd;

/// <summary>Brings the end screen after the celebration.</summary>
public sealed class EndGameButtonsSpawner : IInitializable, IDismissible
{
    [Resolve] readonly EndGameButtonsContextFactory _factory = null!;
    Presence? _arrival;

    public void Initialize()
    {
        this.FollowStream<LevelCompletedStream>(Announce, LevelCompletedStream.Order.Prepare);
        this.FollowStream<LevelCompletedStream>(Darken, LevelCompletedStream.Order.EndGameOffer);
        this.FollowStream<LevelCompletedStream>(Spawn, LevelCompletedStream.Order.SpawnEndGameUI);
    }

    public void Dismiss()
    {
        this.UnfollowStream<LevelCompletedStream>(Announce);
        this.UnfollowStream<LevelCompletedStream>(Darken);
        this.UnfollowStream<LevelCompletedStream>(Spawn);
        _arrival?.End();
    }

    void Announce(LevelCompletedStream stream)
    {
        _arrival = Foreground.Expect();
        // The celebration before it is seen in the light, also by whoever has just closed a popup.
        _arrival.Stand();
        stream.End();
    }

    // From here on its evening follows on whatever is dark.
    void Darken(LevelCompletedStream stream)
    {
        _arrival?.Come();
        stream.End();
    }

    void Spawn(LevelCompletedStream stream)
    {
        _factory.Spawn();
        _arrival?.End();
        stream.End();
    }
}
