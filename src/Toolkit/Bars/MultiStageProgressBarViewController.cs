using System.Collections.Generic;

namespace Tervin.Trellan.Bars;

/// <summary>A bar on which every step of the work takes the same room, however long it is.</summary>
/// <param name="steps">Where the steps end in the whole progress, in ascending order.</param>
public sealed class MultiStageProgressBarViewController(IReadOnlyList<float> steps) : ProgressBarViewController
{
    public override void AddProgress(float percentage)
    {
        totalProgress += percentage;
        view.Value = FillAt(totalProgress, steps);
    }

    public static float FillAt(float progress, IReadOnlyList<float> steps)
    {
        var start = 0f;
        for (var i = 0; i < steps.Count; i++)
        {
            if (progress < steps[i])
                return (i + (progress - start) / (steps[i] - start)) / steps.Count;
            start = steps[i];
        }
        return 1;
    }
}
