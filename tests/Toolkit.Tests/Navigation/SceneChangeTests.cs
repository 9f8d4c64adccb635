/*
 * Checks changes of scene that are disturbed on their way: by another change, by a late follower
 * or by the back key. Each test starts a load through the shared SceneLoader and stops the clock
 * at a chosen moment to interfere. Followers of a stream take their turn by order, and one that
 * does not call End holds up those after it. The running times are therefore part of each case.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Navigation;

using Scene = Tervin.Trellan.General.Scene;

public sealed class SceneChangeTests : IDisposable
{
    readonly ToolkitRun _run = new();
    readonly SceneLoader _loader;

    public SceneChangeTests() => _loader = _run.Get<SceneLoader>();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_scene_can_be_left_while_it_is_still_beginning()
    {
        SceneLoadingStream? held = null;
        var ready = 0;
        // Keeps the stream without ending it, so the scene stays in its beginning and SceneReady
        // is not reached. The second load puts its own stream into held, which is why the first is
        // saved separately.
        _run.FollowStream<SceneLoadingStream>(stream => held = stream, SceneLoadingStream.Order.Fireworks);
        _run.FollowStream<SceneLoadingStream>(_ => ready++, SceneLoadingStream.Order.SceneReady);
        _loader.Load(Scene.Game, skipTransition: false);
        _run.Host.Run(1);
        var first = held!;

        _loader.Load(Scene.Menu, skipTransition: false);
        _run.Host.Run(1);
        Assert.Equal("MenuScene", Scenes.Active.Name);
        Assert.False(Scenes.Find<TransitionOverlay>(includeInactive: true)!.Object.Active);

        // Whatever the old scene still ends belongs to nobody.
        first.End();
        Assert.Equal(0, ready);
        held!.End();
        Assert.Equal(1, ready);
    }

    [Fact]
    public void From_place_to_place_the_old_one_fades_instead_of_a_blank_sheet()
    {
        var stage = _run.Get<PlaceStage>();
        stage.Show(Sceneries.Lake);
        _loader.Load(Scene.Game, skipTransition: false);
        // By now the overlay must hold a picture of the old place, since the stage moves on to the
        // next one.
        _run.Host.Run(0.35);
        stage.Show(Sceneries.Harbour);
        Assert.True(Scenes.Find<TransitionOverlay>()!.Object.GetInChildren<Reflection>()!.Source.Exists());

        _run.Host.Run(1);
        Assert.Same(stage.Place, Assert.Single(stage.Object.AllInChildren<Place>()));
    }

    [Fact]
    public void The_back_key_puts_the_window_aside_only_when_the_menu_has_come()
    {
        _loader.Load(Scene.Menu, skipTransition: false);
        // The menu is already the active scene while the change is still running, so the scene's
        // name alone may not decide what the back key does.
        _run.Host.Run(0.4);
        _run.Host.Press(Key.Escape);
        Assert.Equal(("MenuScene", 0), (Scenes.Active.Name, _run.Host.Services.Minimizations));
        _run.Host.Run(0.5);
        _run.Host.Press(Key.Escape);
        Assert.Equal(1, _run.Host.Services.Minimizations);
    }

    [Fact]
    public void While_a_scene_tidies_up_another_change_is_dropped()
    {
        _loader.Load(Scene.Game, skipTransition: false);
        _run.Host.Run(0.1);
        // Even a change without a transition may not overtake the one that is pending; it is
        // dropped, not queued, as the game is still there a second later.
        _loader.Load(Scene.Menu, skipTransition: true);
        Assert.True(_loader.TransitionPending);
        _run.Host.Run(1);
        Assert.Equal(("GameScene", false), (Scenes.Active.Name, _loader.TransitionPending));
    }

    [Fact]
    public void Whoever_joins_a_change_while_the_screen_fades_holds_up_nobody()
    {
        // Does not end its stream, so a change that waited for it would hang. The variable keeps
        // the same delegate for UnfollowStream, which must come before the next change, where it
        // would count from the start.
        Action<SceneUnloadingStream> late = static _ => { };
        _loader.Load(Scene.Game, skipTransition: false);
        _run.Host.Run(0.1);
        _run.FollowStream(late, SceneUnloadingStream.Order.LayoutClose);
        _run.Host.Run(1);
        _run.UnfollowStream(late);

        _loader.Load(Scene.Menu, skipTransition: true);
        _run.Host.Run(0.5);
        Assert.Equal("MenuScene", Scenes.Active.Name);
    }
}
