using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>Something on an end screen that the lanterns fill.</summary>
public interface IGlowTarget
{
    /// <summary>Where they go in; none while it is not shown.</summary>
    Transform? CenterTarget { get; }

    /// <summary>For the gleam with which they do.</summary>
    Transform? FlashLayer { get; }

    Canvas canvas { get; }

    void AnimateProgressFill(float duration);
}
