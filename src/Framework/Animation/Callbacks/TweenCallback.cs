namespace Tervin.Palvo.Animation;

/// <summary>Hears about the moves of a <see cref="TweenWrapper"/>. A time is none when the move arrives at an end or leaves one.</summary>
public abstract class TweenCallback
{
    /// <summary>The length of the movement that the callback was added to.</summary>
    protected internal float Duration { get; internal set; }

    protected internal abstract void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction);

    // At an end the direction has turned already.
    private protected static bool IsForward(float? currentTime, TweenDirection direction) =>
        direction == TweenDirection.Forward == (currentTime != null);

    private protected float TimeAt(float? currentTime, TweenDirection direction) =>
        currentTime ?? (direction == TweenDirection.Backward ? Duration : 0);
}
