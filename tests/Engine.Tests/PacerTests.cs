using System;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class PacerTests
{
    const int Frames = 1200;
    const double Period = 1.0 / 60, Work = 0.003;

    /// <param name="sending">Seconds that a picture takes to reach the screen.</param>
    /// <param name="waits">Whether the program is then kept until the screen's next period.</param>
    /// <param name="longest">Seconds from the frame's beginning until its picture is there.</param>
    [Theory]
    [InlineData(0.0005, true, 0.006)]
    [InlineData(0.006, true, 0.013)]
    [InlineData(0.006, false, 0.010)]
    public void Every_period_has_its_picture_and_no_frame_begins_earlier_than_its_sending_needs(double sending, bool waits, double longest)
    {
        var pacer = new Pacer(0);
        var (now, since, way) = (0.0, 0.0, 0.0);
        for (var frame = 0; frame < Frames; frame++)
        {
            var begin = Math.Max(now, pacer.Next);
            pacer.Begin(begin);
            now = begin + Work + sending;
            if (waits)
                now = Math.Ceiling(now / Period) * Period;
            pacer.Done(begin + Work, now, shown: true);
            // In the first seconds it finds out how long sending takes.
            if (frame < Frames / 10)
                since = now;
            else
                way = Math.Max(way, now - begin);
        }
        Assert.InRange((now - since) / Period, Frames * 0.9 - 2, Frames * 0.9 + 2);
        Assert.InRange(way, 0, longest);
    }
}
