/*
 * Checks how the SDK's panels, banner strip, touch blocker, popup spacing and back key behave on a
 * given screen. Most tests build a small scene inside a ProgramRun, change the screen, the strip
 * or the blocker, and read anchors or count the taps that reach the game. The scene objects need
 * the run, so it is opened first; only the spacing is plain arithmetic without one.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>How the SDK's own screens keep to what the device leaves free.</summary>
public sealed class FittingTests
{
    [Theory]
    [InlineData(false, false, 0, 0.15f, 1)]
    [InlineData(false, true, 0, 0, 1)]
    [InlineData(true, false, 0, 0.05f, 1)]
    [InlineData(false, false, 1, 0.15f, 0.8f)]
    public void A_panel_ends_above_the_banner_or_shrinks(bool isBannerAreaDisabled, bool isScaleForIphone, int isAutoScale, float bottom, float scale)
    {
        using var run = new ProgramRun();
        run.Host.Resize(1000, 2000);
        // The free area reaches from 100 to 1877 of 2000, which gives 0.05 and 0.9385 as its
        // edges.
        run.Host.SafeArea = new Rect(0, 100, 1000, 1777);
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        var panel = new SceneObject("Panel", canvas).Add<QzlSafeAreaAdjuster>();
        (panel.isBannerAreaDisabled, panel.isScaleForIphone, panel.isAutoScale) = (isBannerAreaDisabled, isScaleForIphone, isAutoScale == 1);

        // Applied twice, it must look as after the first time.
        panel.Apply(200f / 1777);
        panel.Apply(200f / 1777);

        // The banner takes 200 / 1777 of the free height, that is 200 pixels, so the panel starts
        // at (100 + 200) / 2000 = 0.15. Without a banner area only 100 / 2000 = 0.05 remains, and
        // isScaleForIphone takes it down to 0.
        Assert.Equal(bottom, panel.Transform.AnchorMin.Y, 3);
        Assert.Equal(1877 / 2000f, panel.Transform.AnchorMax.Y, 3);
        Assert.Equal(scale, panel.Transform.Scale.X, 1);
    }

    [Fact]
    public void A_panel_follows_the_strip_as_long_as_it_lives()
    {
        using var run = new ProgramRun();
        var strip = new BottomArea();
        // That of a network which serves no banners now.
        _ = new BottomArea();
        var panel = new SceneObject("Panel", new SceneObject("Canvas").Add<Canvas>().Object).Add<QzlSafeAreaAdjuster>();
        panel.ReapplyBannerArea(isBannerAreaDisabled: false);

        strip.Set(new Vector2(320, 50), isBannerHidden: false);
        var free = panel.Transform.AnchorMin.Y;
        // A mere signal must leave the panel where the strip put it: neither is the banner's
        // height added a second time, nor does the idle strip's lack of a banner count.
        BottomArea.TriggerVisibilityChanged();
        Assert.Equal((true, free), (free > 0, panel.Transform.AnchorMin.Y));

        // After this the strip's change must not reach the panel any more, so its anchor stays at
        // the old value although the banner is gone.
        panel.Object.DestroyNow();
        strip.Set(Vector2.Zero, isBannerHidden: true);
        Assert.Equal(free, panel.Transform.AnchorMin.Y);
    }

    /// <summary>
    /// A 1080 x 1920 screen, a wide one and a popup without pieces have the same spacing of 15.
    /// Only the taller screen with pieces to part gets more.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 4, 15)]
    [InlineData(1080, 2400, 4, 78.6f)]
    [InlineData(1920, 1080, 4, 15)]
    [InlineData(1080, 2400, 0, 15)]
    public void Pieces_stand_further_apart_on_taller_screens(int width, int height, int pieces, float spacing) =>
        Assert.Equal(spacing, PreATTContentSizeFitter.SpacingFor(width, height, pieces), 1);

    [Fact]
    public void The_back_key_has_one_listener()
    {
        using var run = new ProgramRun();
        var heard = "";
        BackButtonHelper.SetBackButtonListener(() => heard += "a");
        // Takes the place of the first listener, so one press gives "b" and not "ab". After Clear
        // a press adds nothing.
        BackButtonHelper.SetBackButtonListener(() => heard += "b");
        run.Host.Press(Key.Escape);
        BackButtonHelper.Clear();
        run.Host.Press(Key.Escape);
        Assert.Equal("b", heard);
    }

    [Fact]
    public void The_lower_edge_takes_touches_while_it_is_covered()
    {
        using var run = new ProgramRun();
        // Stands for the game below the blocker: its area fills the canvas, so a tap that is not
        // held back raises the count.
        var game = new Template<Canvas>("Game", static (_, ui) => ui.Add<HitArea>().Transform.Fill()).Instantiate().Object.Children[0].Add<Touched>();
        var blocker = ReflectionHelper.GetServiceInstance<BaseBottomAreaBlocker>();
        // Hiding before anything was created must be harmless.
        blocker.Hide();

        Assert.Equal(1, TouchesAt(-300));
        blocker.Create(100);
        blocker.Create(600);
        // After the second Create the strip is 600 high: it swallows the tap at -300, while the
        // one at 0 still reaches the game.
        Assert.Equal((0, 1), (TouchesAt(-300), TouchesAt(0)));
        blocker.Hide();
        Assert.Equal(1, TouchesAt(-300));
        blocker.Show();
        Assert.Equal(0, TouchesAt(-300));
        blocker.Destroy();
        blocker.Destroy();
        run.Host.Frames();
        Assert.Equal(1, TouchesAt(-300));

        // Sets the count back first, so the result is that of this one tap.
        int TouchesAt(float y)
        {
            game.Count = 0;
            run.Host.Tap(new Vector2(0, y));
            return game.Count;
        }
    }

    sealed class Touched : Component, IPointerClick
    {
        public int Count { get; set; }

        public void OnPointerClick(PointerEvent pointer) => Count++;
    }
}
