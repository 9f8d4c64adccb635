/*
 * Feeds a finger's path to the swipe detector in ten steps and counts how often it reports a
 * swipe.
 */
using System.Numerics;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Navigation;

public sealed class SwipeTests
{
    static readonly Vector2 Screen = new(1000, 2000);

    [Theory]
    [InlineData(50, 200, 20, 1)]
    [InlineData(100, 200, 0, 0)]    // began too far from the edge
    [InlineData(50, 140, 0, 0)]     // too short
    [InlineData(50, 200, 100, 0)]   // too steep: exactly twice as far across is not enough
    public void A_swipe_from_the_edge_counts_once_however_long_the_finger_goes_on(float from, float across, float up, int expected)
    {
        // On a screen 1000 wide, the finger must begin within 60 of the edge and go 150 across,
        // more than twice as far as up. In the first row step 8 reaches 160, and steps 9 and 10
        // may not count again.
        var detector = new SwipeGestureDetector(0.06f, 0.15f, 2);
        var start = new Vector2(from, 500);
        detector.Feed(start, Screen, SwipePointerPhase.Began);
        var swipes = 0;
        for (var step = 1; step <= 10; step++)
            swipes += detector.Feed(start + new Vector2(across, up) * step / 10, Screen, SwipePointerPhase.Moved) ? 1 : 0;
        Assert.Equal(expected, swipes);
    }
}
