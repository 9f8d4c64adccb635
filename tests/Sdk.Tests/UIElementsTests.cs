/*
 * Checks which interface objects survive a change of scene. The panel hangs below the lasting
 * canvas and stays the same object, while the blocker has no parent and goes with its scene.
 * Reading UIElements.LoadingBlocker after that makes a new one.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class UIElementsTests
{
    [Fact]
    public void The_overlay_outlives_scenes_and_a_blocker_of_its_own_canvas_is_made_anew()
    {
        using var run = new ProgramRun();
        ResourceData.Instance.Canvas = new Template<Canvas>("Overlay");
        ResourceData.Instance.AdminPanel = new Template<Part>("Panel");
        DeveloperData.Instance.CustomLoadingBlocker = new Template<Canvas>("Blocker");
        var panel = UIElements.AdminPanel;
        var blocker = UIElements.LoadingBlocker;
        Assert.False(panel.Active);
        Assert.Same(UIElements.CanvasTransform.Object, panel.Parent);
        Assert.Null(blocker.Parent);

        Scenes.Load("Second");
        // The checks on what survived come after the load and the frames that follow it.
        run.Host.Frames();

        Assert.Same(panel, UIElements.AdminPanel);
        Assert.False(blocker.Exists());
        Assert.True(UIElements.LoadingBlocker.Exists());
    }

    sealed class Part : Component;
}
