using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Trellan.Look;

namespace Velk.Board.Views;

/// <summary>The capsule that lies under the letters of a word, or the round dot under a single letter.</summary>
public sealed class HighlightView : Component, ISpawnable
{
    const int NoColor = -1;

    /// <summary>How thick a capsule is, as a share of its cell.</summary>
    const float ThicknessRatio = 0.7f;

    const double VanishTime = 0.12;

    Vector2 _start;
    Vector2 _end;

    public Capsule Body { get; internal set; } = null!;

    internal Group Fading { get; set; } = null!;

    /// <summary>Its colour in the palette; -1 when it has one of its own.</summary>
    public int ColorIndex { get; private set; } = NoColor;

    public Color CurrentColor => Body.Color;

    /// <summary>Lays the capsule between the middles of two cells, given in the units of the board.</summary>
    public void SetSpan(Vector2 startLocal, Vector2 endLocal, float cellSize)
    {
        (_start, _end) = (startLocal, endLocal);
        Body.Thickness = cellSize * ThicknessRatio;
        Body.Span(startLocal, endLocal);
    }

    public void SetColor(Color color, int index = NoColor)
    {
        Body.Color = color;
        ColorIndex = index;
    }

    /// <summary>The middles of the first and the last cell in the world.</summary>
    public (Vector2 Start, Vector2 End) GetEnds() => Object.Parent is { } board
        ? (board.Transform.ToWorld(_start), board.Transform.ToWorld(_end))
        : (_start, _end);

    /// <summary>Lets the capsule go softly, back to where it came from.</summary>
    public void Vanish(Pool pool) => Fading.FadeTo(0, VanishTime).OnComplete(() => pool.Despawn(this));

    public void OnSpawn()
    {
        ColorIndex = NoColor;
        Body.IsDragged = false;
        Fading.Alpha = 1;
        Transform.Scale = Body.Transform.Scale = Vector3.One;
    }

    public sealed class Pool : ObjectPool<HighlightView>;
}
