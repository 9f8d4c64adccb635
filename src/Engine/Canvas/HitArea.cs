using System.Numerics;

namespace Tervin.Engine;

/// <summary>Shows nothing, but the pointer can meet it.</summary>
public sealed class HitArea : Graphic
{
    bool _isLookingBelow;

    /// <summary>Whether what lies below can still be swiped, such as a board, though nothing there can be clicked.</summary>
    public bool LetsSwipesThrough { get; set; }

    protected internal override float Overhang => 0;

    protected internal override void Draw(in Brush brush)
    {
    }

    protected internal override bool Covers(Vector2 point) =>
        !_isLookingBelow && base.Covers(point) && !(LetsSwipesThrough && IsOverSwipes(point));

    bool IsOverSwipes(Vector2 point)
    {
        _isLookingBelow = true;
        var below = HitTest.At(Screen.ToPixels(Transform.ToWorld(point)), out _);
        _isLookingBelow = false;
        return Pointers.IsOnlySwiped(below);
    }
}
