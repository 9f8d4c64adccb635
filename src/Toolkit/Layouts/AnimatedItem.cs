using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>Lets a piece say itself how it comes in with the <see cref="AnimatedView"/> around it.</summary>
public sealed class AnimatedItem : Component
{
    public Direction Direction { get; set; } = Direction.InPlace;

    public float MoveFactor { get; set; } = 1;

    public float BaseDistanceOverride { get; set; }

    public float Duration { get; set; } = 0.3f;

    public float Delay { get; set; }

    public AnimatedItemConfig ToConfig() => new()
    {
        Target = Transform,
        Direction = Direction,
        MoveFactor = MoveFactor,
        BaseDistanceOverride = BaseDistanceOverride,
        Duration = Duration,
        Delay = Delay,
    };
}
