/*
 * Checks that a cover lying over the game, here a test ad, answers its caller at most once and
 * shields the game from stray clicks. Each test opens an ad, lets simulated time pass and then
 * sends input or closes the window. The callback given to TestAd.Open receives the answer, and
 * Scenes.Find tells whether the cover is still there.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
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
        // The ad lasts one second, so Escape at its start must not close it or give an answer.
        program.Host.Press(Key.Escape);
        Assert.Empty(answers);
        program.Host.Run(1.1);

        var way = Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!.Transform;
        program.Host.Press(way.ToWorld(way.Rect.Center));
        program.Host.Release(way.ToWorld(way.Rect.Center));
        // No time is run between the finger's release and this key, and still only one answer may
        // arrive.
        program.Host.Press(Key.Escape);

        Assert.Equal([true], answers);
        Assert.False(App.IsHeld);
    }

    [Fact]
    public void A_second_click_does_nothing_in_a_cover_that_has_just_come_nor_in_the_game_below()
    {
        using var program = new HeadlessProgram();
        var clicks = 0;
        // This button fills the canvas under the cover, so a tap that slips through at the same
        // place is counted.
        var below = new Template<Canvas>("Game", static (_, ui) => ui.Form(Color.White, 0, 0).Transform.Fill()).Instantiate().Object.Children[0].Add<Button>();
        below.ButtonClickEvent += () => clicks++;
        TestAd.Open(seconds: 9, hasReward: true, static _ => { });
        program.Host.Run(0.2);

        var way = Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!.Transform;
        var place = way.ToWorld(way.Rect.Center);
        // The cover ignores a tap 0.2 seconds after it came and obeys one about 0.5 seconds after.
        // The game below gets the same delay once the cover has gone: nothing at 0.2 seconds, a
        // click at 0.5.
        program.Host.Tap(place);
        Assert.NotNull(Scenes.Find<Cover>());

        program.Host.Run(0.3);
        program.Host.Tap(place);
        Assert.Null(Scenes.Find<Cover>());
        program.Host.Run(0.2);
        program.Host.Tap(place);
        Assert.Equal(0, clicks);

        program.Host.Run(0.3);
        program.Host.Tap(place);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, true)]
    [InlineData(9, false, null)]
    public void Who_closes_the_window_over_an_ad_keeps_what_was_watched_to_the_end(int seconds, bool isMinimised, bool? answer)
    {
        using var program = new HeadlessProgram();
        // Null stands for no answer at all, which a plain bool could not tell from false. After
        // 1.1 seconds the one-second ad is over and answers true; the nine-second ad is not and
        // stays silent.
        bool? heard = null;
        TestAd.Open(seconds, hasReward: true, watched => heard = watched);
        program.Host.Run(1.1);

        program.Host.Pause(isMinimised);
        program.Host.Close();

        Assert.Equal(answer, heard);
    }
}
