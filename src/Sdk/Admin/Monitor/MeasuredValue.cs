using System;

namespace Tervin.Quassel.Tools;

/// <summary>One value over many samples.</summary>
record struct MeasuredValue(float Max, double Sum, int Count)
{
    public readonly float Average => (float)(Sum / Math.Max(Count, 1));

    /// <summary>Takes in a sample; one without a reading counts as 0.</summary>
    public readonly MeasuredValue With(float value) => new(Math.Max(Max, value), Sum + value, Count + 1);
}
