using System;
using System.Numerics;
using Velk.Board.Levels;

namespace Velk.Board.Dragging;

/// <summary>Turns the way of a finger into a straight run of cells in one of eight directions.</summary>
public static class DragPathSnap
{
    /// <summary>The part of a cell that the finger may tremble without choosing a direction.</summary>
    public const float DeadzoneRatio = 0.1f;

    /// <summary>The steps by the angle of the drag, anticlockwise from the right; rows grow downwards.</summary>
    static readonly CellPos[] Directions =
    [
        new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1), new(0, 1), new(1, 1),
    ];

    /// <param name="startCell">Where the drag began.</param>
    /// <param name="localDelta">The way from that cell's middle to the finger, with y up.</param>
    /// <param name="cellW">The width of a cell.</param>
    /// <param name="cellH">The height of a cell.</param>
    /// <param name="cols">The columns of the board.</param>
    /// <param name="rows">The rows of the board.</param>
    /// <param name="earlyAcceptDistance">How far before a cell's middle the finger already takes it in.</param>
    public static Path Snap(CellPos startCell, Vector2 localDelta, float cellW, float cellH, int cols, int rows, float earlyAcceptDistance)
    {
        var deadzone = cellW * DeadzoneRatio;
        if (localDelta.LengthSquared() < deadzone * deadzone)
            return new Path(startCell, Directions[0], 1);

        var angle = MathF.Atan2(localDelta.Y, localDelta.X) * 57.29578f;
        if (angle < 0)
            angle += 360;
        var direction = Directions[(int)MathF.Floor((angle + 22.5f) / 45) % 8];
        var step = StepOf(direction, cellW, cellH);
        var length = step.Length();
        var way = Vector2.Dot(localDelta, step) / length;
        if (way < 0)
            return new Path(startCell, direction, 1);

        var wanted = Math.Max(1, (int)MathF.Floor((way + earlyAcceptDistance) / length) + 1);
        var path = new Path(startCell, direction, 1);
        while (path.Length < wanted && IsOnBoard(path.NextCell, cols, rows))
            path = path with { Length = path.Length + 1 };
        return path;
    }

    /// <summary>The way from one cell of a run to the next, with y up.</summary>
    public static Vector2 StepOf(CellPos direction, float cellW, float cellH) => new(direction.X * cellW, -direction.Y * cellH);

    static bool IsOnBoard(CellPos cell, int cols, int rows) => cell.X >= 0 && cell.X < cols && cell.Y >= 0 && cell.Y < rows;

    /// <summary>A straight run of cells.</summary>
    public readonly record struct Path(CellPos StartCell, CellPos Direction, int Length)
    {
        public CellPos EndCell => this[Length - 1];

        /// <summary>The cell that would make the run longer; it may lie beside the board.</summary>
        public CellPos NextCell => this[Length];

        /// <summary>The same cells from the other end.</summary>
        public Path Reversed => new(EndCell, new(-Direction.X, -Direction.Y), Length);

        public CellPos this[int index] => new(StartCell.X + Direction.X * index, StartCell.Y + Direction.Y * index);
    }
}
