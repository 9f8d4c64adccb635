using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Pictures that follow each other, once or several times.</summary>
public sealed class UISpriteAnimationPart(IReadOnlyList<IPictureSource> frames)
{
    public enum Direction
    {
        Forward = 1,
        Backwards = 2,
        ForwardPingPong = 3,
        BackwardsPingPong = 4,
    }

    int _currentFrame = -1;

    public Direction Way { get; init; } = Direction.Forward;

    /// <summary>Where in the pictures the part begins.</summary>
    public int AnchorFrame { get; init; }

    public int RunCount { get; init; } = 1;

    /// <summary>The size of the image during this part; without one it keeps its own.</summary>
    public Vector2 Size { get; init; }

    public int FrameCount => RunCount * frames.Count;

    /// <summary>None when the part is over.</summary>
    public IPictureSource? GetNextFrame()
    {
        if (_currentFrame + 1 >= FrameCount)
            return null;
        _currentFrame++;
        var (run, frame) = Math.DivRem(_currentFrame + AnchorFrame, frames.Count);
        var isBackwards = Way switch
        {
            Direction.Forward => false,
            Direction.Backwards => true,
            Direction.ForwardPingPong => run % 2 == 1,
            _ => run % 2 == 0,
        };
        return frames[isBackwards ? frames.Count - 1 - frame : frame];
    }

    public void Reset() => _currentFrame = -1;
}
