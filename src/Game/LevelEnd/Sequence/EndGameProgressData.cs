using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;

namespace Velk.LevelEnd;

/// <summary>Where the player stood when the level ended; the progress itself has moved on before the end screen asks.</summary>
public sealed class EndGameProgressData : IInitializable, IDismissible
{
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly GamePropertiesService _gameProperties = null!;

    public int SetId { get; private set; }

    /// <summary>The finished level's place in its set, from 0.</summary>
    public int LevelWithinSet { get; private set; }

    /// <summary>How many levels the set has; 0 when nobody knows.</summary>
    public int GameCount { get; private set; }

    public string SetName { get; private set; } = "";

    /// <summary>Where the player is now: in another place if this one is completed.</summary>
    public string NextSetName => _gameProperties.GetSetLocalization(_progress.CurrentSetId)?.SetName ?? "";

    public bool SetCompleted => GameCount > 0 && LevelWithinSet + 1 >= GameCount;

    public void Initialize() => this.FollowStream<LevelCompletedStream>(Record, LevelCompletedStream.Order.Prepare);

    public void Dismiss() => this.UnfollowStream<LevelCompletedStream>(Record);

    void Record(LevelCompletedStream stream)
    {
        SetId = _progress.CurrentSetId;
        LevelWithinSet = _progress.LevelWithinSet;
        GameCount = _gameProperties.GetSet(SetId)?.Levels ?? 0;
        SetName = _gameProperties.GetSetLocalization(SetId)?.SetName ?? "";
        stream.LocationCompleted = SetCompleted;
        stream.End();
    }
}
