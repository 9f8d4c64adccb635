/*
 * Ties each sound of the end screen to a key and a path, and offers one method per key that hands
 * it to the inherited Play. A further sound needs a key, an entry in the table passed to the base
 * class, and a method.
 */
using Tervin.Trellan.Audio;

namespace Velk.LevelEnd;

public enum EndGameAudioKey
{
    EndGameProgress,
    EndGamePageOpening,
    EndGameSetComplete,
    EndGameNewSetOpening,
}

/// <summary>What the way from one level to the next sounds like.</summary>
public sealed class EndGameAudioSource() : BaseAudioSource<EndGameAudioKey>(new()
{
    [EndGameAudioKey.EndGameProgress] = new("sounds/ui/progress"),
    [EndGameAudioKey.EndGamePageOpening] = new("sounds/ui/page-open"),
    [EndGameAudioKey.EndGameSetComplete] = new("sounds/level/set-complete"),
    [EndGameAudioKey.EndGameNewSetOpening] = new("sounds/level/new-place"),
})
{
    public void PlayEndGameProgress() => Play(EndGameAudioKey.EndGameProgress);

    public void PlayEndGamePageOpening() => Play(EndGameAudioKey.EndGamePageOpening);

    public void PlayEndGameSetComplete() => Play(EndGameAudioKey.EndGameSetComplete);

    public void PlayEndGameNewSetOpening() => Play(EndGameAudioKey.EndGameNewSetOpening);
}
