/*
 * Checks the arithmetic behind bars with several stages, with plain numbers and without a running
 * program.
 */
using Tervin.Trellan.Bars;
using Xunit;

namespace Velk.Tests.Toolkit.Bars;

public sealed class StagedBarTests
{
    /// <summary>
    /// Three stages share 0.95 of the bar, and the rest is for what goes beyond the last. 15 lies
    /// half way through the second stage, from 10 to 20, so it fills 1.5 / 3 * 0.95 = 0.475.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 0.475)]
    [InlineData(40, 0.95)]
    [InlineData(44, 0.975)]
    [InlineData(1000, 1)]
    public void Stages_of_any_amount_are_equally_long(int value, float fill) =>
        Assert.Equal(fill, MultiStageProgressBarView.CalculateNormalizedFill(value, [10, 20, 40]), 0.0001f);

    /// <summary>
    /// Bit 0 of claimed stands for the first stage, and -1 means that nothing can be taken. With 12
    /// collected and 0b011 the third stage is under way: (12 - 10) / (20 - 10) = 0.2. A gift that
    /// waits shows a full circle.
    /// </summary>
    [Theory]
    [InlineData(12, 0b011, -1, 0.2f)]
    [InlineData(12, 0b000, 0, 1)]
    [InlineData(20, 0b011, 2, 1)]
    [InlineData(99, 0b111, -1, 1)]
    [InlineData(3, 0b000, -1, 0.6f)]
    public void The_next_gift_is_the_first_that_was_reached_and_not_taken(int collected, int claimed, int next, float progress)
    {
        StageConfig[] stages = [new() { RequiredItems = 5 }, new() { RequiredItems = 10 }, new() { RequiredItems = 20 }];

        Assert.Equal(next, StageRewardHelper.GetNextClaimableStage(stages, collected, claimed));
        Assert.Equal(progress, StageRewardHelper.GetCircularProgress(stages, collected, claimed), 0.0001f);
    }

    /// <summary>
    /// The steps end at 0.4, 0.5 and 1, and each gets a third of the bar: 0.45 is half way through
    /// the second, so 1.5 / 3 = 0.5. Progress above 1 is capped.
    /// </summary>
    [Theory]
    [InlineData(0.2, 1 / 6f)]
    [InlineData(0.45, 0.5)]
    [InlineData(1.2, 1)]
    public void Every_step_of_the_work_takes_the_same_room(float progress, float fill) =>
        Assert.Equal(fill, MultiStageProgressBarViewController.FillAt(progress, [0.4f, 0.5f, 1]), 0.0001f);
}
