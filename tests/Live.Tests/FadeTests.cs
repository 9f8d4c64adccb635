/*
 * Opens the fade sheet twice, first with a tap handler and then without, and checks that nothing
 * of the first request is left in the second.
 */
using Tervin.Engine;
using Velk.Desktop;
using Velk.Fade;
using Xunit;

namespace Velk.Tests.Live;

public sealed class FadeTests
{
    [Fact]
    public void A_sheet_that_is_used_again_remembers_no_tap_and_lets_touches_pass()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(1);
        var fade = new SceneServices(typeof(FadeInstaller)).Get<FadeViewController>();
        var taps = 0;
        fade.Open(new(forceOpen: true, priority: 0) { Color = Color.Black, OnClick = () => taps++, UseFadeButton = true });
        program.Host.Frames();
        var view = Scenes.Find<FadeView>()!;
        program.Host.Tap(view);
        Assert.Equal(1, taps);

        fade.Close();
        fade.Open(new(forceOpen: true, priority: 0) { Color = Color.Black });
        program.Host.Frames();
        // Only with the very same view does the rest prove anything: an old handler would raise
        // taps to 2, and a sheet still blocking would report true.
        Assert.Same(view, Scenes.Find<FadeView>());
        program.Host.Tap(view);
        Assert.Equal((1, false), (taps, view.Get<Group>()!.BlocksInput));
    }
}
