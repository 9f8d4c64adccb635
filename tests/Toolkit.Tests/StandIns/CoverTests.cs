using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.StandIns;
using Xunit;

namespace Velk.Tests.Toolkit.StandIns;

public sealed class CoverTests
{
    [Fact]
    public void A_finger_and_a_key_in_the_same_moment_close_an_ad_once()
    {
        using var program = new HeadlessProgram();
        var answers = new List<bool>();
        TestAd.Open(seconds: 1, hasReward: false, answers.Add);
        program.Host.Press(Key.Escape);
        Assert.Empty(answers);
        program.Host.Run(1.1);

        var way = Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!.Transform;
        program.Host.Press(way.ToWorld(way.Rect.Center));
        program.Host.Release(way.ToWorld(way.Rect.Center));
        program.Host.Press(Key.Escape);

        Assert.Equal([true], answers);
        Assert.False(App.IsHeld);
    }
}
