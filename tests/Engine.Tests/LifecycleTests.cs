/*
 * Checks the order in which components are created, enabled, started, disabled and destroyed, in
 * templates and in scenes. Recorder writes each hook with its label to the shared list Calls, and
 * the tests compare that list or slices of it. Start runs a program whose scenes are built by the
 * given recipes. Restless and Failing are awkward components that disturb their neighbours or
 * throw from their hooks.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class LifecycleTests
{
    /// <summary>
    /// Static, so that recorders made inside templates and scenes can write to it without being
    /// handed a list. xUnit makes a new instance of the class for each test, and the constructor
    /// empties the list.
    /// </summary>
    static readonly List<string> Calls = [];

    public LifecycleTests() => Calls.Clear();

    [Fact]
    public void A_template_wakes_when_its_whole_tree_stands_and_hidden_objects_wait_to_be_enabled()
    {
        using var program = Start(_ => { });
        // The labels are set inside the recipe and yet appear in the "created" entries, so the
        // hooks must wait until the recipe is done. The inner object is inactive by then and is
        // created but not enabled.
        var template = new Template<Recorder>("Outer", (outer, ui) =>
        {
            outer.Label = "outer";
            var inner = ui.Add<Recorder>("Inner");
            inner.Label = "inner";
            inner.Object.Active = false;
        });

        var copy = template.Instantiate();
        Assert.Equal(["outer created", "inner created", "outer enabled"], Calls);

        program.Host.Frames(2);
        copy.Object.Find("Inner")!.Active = true;
        program.Host.Frames();
        Assert.Equal(["outer started", "inner enabled", "inner started"], Calls[3..]);

        // Destroy waits for the next frame, so the copy still exists on the following line.
        // Disabling then runs from parent to child, destroying from child to parent.
        copy.Object.Destroy();
        Assert.True(copy.Exists());
        program.Host.Frames();
        Assert.False(copy.Exists());
        Assert.Equal(["outer disabled", "inner disabled", "inner destroyed", "outer destroyed"], Calls[6..]);
    }

    [Fact]
    public void Hooks_that_move_or_remove_neighbours_leave_nobody_out()
    {
        using var program = Start(_ => { });
        var template = new Template<Recorder>("Parent", (_, ui) =>
        {
            foreach (var label in (string[])["a", "b", "c"])
                ui.Add<Restless>(label).Label = label;
        });

        var parent = template.Instantiate().Object;
        // The parent has no label, so its entries start with a space and are left out. The three
        // children must be enabled once each and in order, though each moves itself to the end
        // meanwhile.
        Assert.Equal(["a enabled", "b enabled", "c enabled"], Calls.FindAll(static c => c.EndsWith(" enabled") && c[0] != ' '));

        parent.DestroyNow();
        // Only the number is checked, since the children destroy one another; a fourth entry would
        // mean that one was destroyed twice.
        Assert.Equal(3, Calls.FindAll(static c => c.EndsWith(" destroyed") && c[0] != ' ').Count);
    }

    [Fact]
    public void A_scene_is_whole_when_its_hooks_run_and_kept_objects_outlive_it()
    {
        using var program = Start(
            scene => scene.Add("First").Add<Recorder>().Label = "first",
            scene => scene.Add("Second").Add<Recorder>().Label = "second");
        Scenes.Active.Roots[0].Persist();
        // Loading is put off until the next frame, so the old scene is still the active one just
        // after the call.
        Scenes.Load("1");
        Assert.Equal("0", Scenes.Active.Name);

        program.Host.Frames();

        Assert.Equal("1", Scenes.Active.Name);
        Assert.Equal("first", Scenes.Kept.Roots[0].Get<Recorder>()!.Label);
        Assert.DoesNotContain("first destroyed", Calls);
    }

    [Fact]
    public void An_object_that_the_recipe_of_a_scene_keeps_wakes_with_the_scene()
    {
        using var program = Start(scene =>
        {
            var kept = scene.Add("Kept");
            kept.Add<Recorder>().Label = "kept";
            kept.Persist();
        });
        // The whole list is compared, so being kept must not make the object wake a second time.
        Assert.Equal(["kept created", "kept enabled"], Calls);
    }

    [Fact]
    public void A_failing_hook_stops_nothing_else()
    {
        using var program = Start(scene =>
        {
            scene.Add("Bad").Add<Failing>();
            scene.Add("Good").Add<Recorder>().Label = "good";
        });
        program.Host.Frames(2);

        // "good started" shows that neither the failure on creation nor the one on update keeps
        // the later object from its hooks.
        Assert.Contains("good started", Calls);
    }

    /// <summary>
    /// Scenes are named by their position, "0", "1" and so on, because the count is read before
    /// each is added. These are the names that tests load and compare.
    /// </summary>
    static HeadlessProgram Start(params Action<Scene>[] scenes)
    {
        var definitions = new List<SceneDefinition>();
        foreach (var build in scenes)
            definitions.Add(new SceneDefinition(definitions.Count.ToString(), build));
        return new HeadlessProgram(new AppDefinition { Scenes = definitions });
    }

    class Recorder : Component
    {
        public string Label { get; set; } = "";

        protected override void OnCreated() => Calls.Add($"{Label} created");

        protected override void OnEnabled() => Calls.Add($"{Label} enabled");

        protected override void OnStarted() => Calls.Add($"{Label} started");

        protected override void OnDisabled() => Calls.Add($"{Label} disabled");

        protected override void OnDestroyed() => Calls.Add($"{Label} destroyed");
    }

    /// <summary>
    /// Moves itself behind its siblings when enabled and destroys the remaining ones when
    /// destroyed, so the engine's walk over the children changes under its feet.
    /// </summary>
    sealed class Restless : Recorder
    {
        protected override void OnEnabled()
        {
            base.OnEnabled();
            Object.SiblingIndex = int.MaxValue;
        }

        protected override void OnDestroyed()
        {
            base.OnDestroyed();
            // ToArray takes a copy first, because DestroyNow removes children from the list while
            // the loop runs.
            foreach (var neighbour in Object.Parent!.Children.ToArray())
                neighbour.DestroyNow();
        }
    }

    sealed class Failing : Component
    {
        protected override void OnCreated() => throw new InvalidOperationException("broken on purpose");

        protected override void OnUpdate() => throw new InvalidOperationException("broken on purpose");
    }
}
