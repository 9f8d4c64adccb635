using System;
using System.Numerics;

namespace Tervin.Trellan.Rewards;

/// <summary>How stamps lie in a popup: four as two by two, else in threes, each row in the middle.</summary>
public sealed class RewardGrid
{
    const float StampHeight = 102;
    const float Step = 95;
    const float Gap = 10;
    const float SingleScale = 1.3f;
    const float CrowdedScale = 0.92f;

    readonly int _count;
    readonly int _perRow;

    public RewardGrid(int count)
    {
        _count = count;
        _perRow = count == 4 ? 2 : 3;
        Rows = (count + _perRow - 1) / _perRow;
        Scale = count == 1 ? SingleScale : Rows > 2 ? CrowdedScale : 1;
    }

    public int Rows { get; }

    public float Scale { get; }

    public float Height => StampHeight * Scale * Rows + Gap * Math.Max(0, Rows - 1);

    /// <summary>From the middle of all.</summary>
    public Vector2 PlaceOf(int index)
    {
        var row = index / _perRow;
        var y = (Height - StampHeight * Scale) / 2 - row * (StampHeight * Scale + Gap);
        return new Vector2(SideOf(index) * Step * MathF.Max(Scale, 0.96f), y - MathF.Abs(TiltOf(index)) / 2);
    }

    /// <summary>Degrees; those at the sides lie a little askew.</summary>
    public float TiltOf(int index) => SideOf(index) * (InRow(index) == 3 ? 3 : 4);

    float SideOf(int index) => index % _perRow - (InRow(index) - 1) / 2f;

    int InRow(int index) => Math.Min(_perRow, _count - index / _perRow * _perRow);
}
