/*
 * Ties each race sound key to its asset path and hands the table to BaseAudioSource; the gift
 * sound comes from the rewards folder.
 */
using Tervin.Trellan.Audio;

namespace Velk.Race;

public enum RaceAudioKey
{
    Start,
    Won,
    Lost,
    Gift,
}

/// <summary>What the race sounds like.</summary>
public sealed class RaceAudioSource() : BaseAudioSource<RaceAudioKey>(new()
{
    [RaceAudioKey.Start] = new("sounds/race/start"),
    [RaceAudioKey.Won] = new("sounds/race/won"),
    [RaceAudioKey.Lost] = new("sounds/race/lost"),
    [RaceAudioKey.Gift] = new("sounds/rewards/gift"),
});
