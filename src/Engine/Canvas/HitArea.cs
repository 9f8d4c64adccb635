namespace Tervin.Engine;

/// <summary>Shows nothing, but the pointer can meet it.</summary>
public sealed class HitArea : Graphic
{
    protected internal override float Overhang => 0;

    protected internal override void Draw(in Brush brush)
    {
    }
}
