/*
 * Maps the two flip sounds to their files; FlipCommandHandler plays FlipClicked on the lift and
 * FlipItself when the turn starts.
 */
using Tervin.Trellan.Audio;

namespace Velk.Boosters;

public enum FlipAudioKey
{
    FlipClicked = 0,
    FlipItself = 1,
}

/// <summary>What a turning board sounds like.</summary>
public sealed class FlipAudioSource() : BaseAudioSource<FlipAudioKey>(new()
{
    [FlipAudioKey.FlipClicked] = new("sounds/boosters/flip-lift"),
    [FlipAudioKey.FlipItself] = new("sounds/boosters/flip"),
});
