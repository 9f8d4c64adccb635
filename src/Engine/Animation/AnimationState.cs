using System;

namespace Tervin.Engine;

/// <summary>A named piece of motion that can be shown at any time of its length.</summary>
/// <param name="Name">What it is called when it is played.</param>
/// <param name="Seconds">Its length.</param>
/// <param name="Show">Shows the motion as it is at a time.</param>
public sealed record AnimationState(string Name, double Seconds, Action<double> Show)
{
    public bool Loops { get; init; }

    /// <summary>Pictures that follow each other, so many a second.</summary>
    public static AnimationState Frames<T>(string name, T[] frames, double framesPerSecond, Action<T> show, bool loops = false)
    {
        var shown = -1;
        return new AnimationState(name, frames.Length / framesPerSecond, time =>
        {
            var index = Math.Clamp((int)(time * framesPerSecond), 0, frames.Length - 1);
            if (index == shown)
                return;
            shown = index;
            show(frames[index]);
        })
        { Loops = loops };
    }

    /// <summary>A movement that is scrubbed through; it must not be endless.</summary>
    public static AnimationState Of(string name, Tween tween, bool loops = false)
    {
        tween.Pause();
        return new AnimationState(name, tween.FullDuration, time => tween.GoTo(time)) { Loops = loops };
    }
}
