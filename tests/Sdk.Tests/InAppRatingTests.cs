/*
 * Checks that a rating request pauses the game until the store has answered, and that an error in
 * either of the store's two steps is logged, answered with false and still ends the pause.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class InAppRatingTests
{
    [Theory]
    [InlineData(ReviewErrorCode.NoError, ReviewErrorCode.NoError, null)]
    [InlineData(ReviewErrorCode.StoreNotFound, ReviewErrorCode.InternalError, "Error requesting review status: StoreNotFound")]
    [InlineData(ReviewErrorCode.NoError, ReviewErrorCode.InternalError, "Error requesting user review: InternalError")]
    public void The_game_rests_while_the_store_asks(ReviewErrorCode request, ReviewErrorCode launch, string? complaint)
    {
        using var run = new ProgramRun(isDevelopment: true);
        (ReviewManager.RequestError, ReviewManager.LaunchError) = (request, launch);
        bool? answer = null;
        // True only if the pause is already over when the callback comes. If it never comes,
        // answer stays null and the comparison below fails.
        InAppRating.Request(succeeded => answer = succeeded && AppPauseTracker.PauseReason == PauseReason.None);
        Assert.Equal(PauseReason.InAppRating, AppPauseTracker.PauseReason);
        run.Host.Frames(5);
        Assert.Equal(complaint == null, answer);
        // In the row without a complaint any error line at all fails the test, since Contains
        // throws on null.
        Assert.Equal(complaint != null, run.SdkLines(LogKind.Error).Any(line => line.Contains(complaint!)));
        // Without a callback the pause must end all the same.
        InAppRating.Request(null);
        run.Host.Frames(5);
        Assert.Equal(PauseReason.None, AppPauseTracker.PauseReason);
    }
}
