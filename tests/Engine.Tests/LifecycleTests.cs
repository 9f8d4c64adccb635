using System;
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class LifecycleTests : IDisposable
{
    static readonly List<string> Calls = [];

    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    public LifecycleTests() => Calls.Clear();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_template_wakes_when_its_whole_tree_stands_and_hidden_objects_wait_to_be_enabled()
    {
        using var host = Start(_ => { });
        var template = new Template<Recorder>("Outer", (outer, ui) =>
        {
            outer.Label = "outer";
            var inner = ui.Add<Recorder>("Inner");
            inner.Label = "inner";
            inner.Object.Active = false;
        });

        var copy = template.Instantiate();
        Assert.Equal(["outer created", "inner created", "outer enabled"], Calls);

        host.Frames(2);
        copy.Object.Find("Inner")!.Active = true;
        host.Frames();
        Assert.Equal(["outer started", "inner enabled", "inner started"], Calls[3..]);

        copy.Object.Destroy();
        Assert.True(copy.Exists());
        host.Frames();
        Assert.False(copy.Exists());
        Assert.Equal(["outer disabled", "inner disabled", "inner destroyed", "outer destroyed"], Calls[6..]);
    }

    [Fact]
    public void A_scene_is_whole_when_its_hooks_run_and_kept_objects_outlive_it()
    {
        using var host = Start(
            scene => scene.Add("First").Add<Recorder>().Label = "first",
            scene => scene.Add("Second").Add<Recorder>().Label = "second");
        Scenes.Active.Roots[0].Persist();
        Scenes.Load("1");
        Assert.Equal("0", Scenes.Active.Name);

        host.Frames();

        Assert.Equal("1", Scenes.Active.Name);
        Assert.Equal("first", Scenes.Kept.Roots[0].Get<Recorder>()!.Label);
        Assert.DoesNotContain("first destroyed", Calls);
    }

    [Fact]
    public void A_failing_hook_stops_nothing_else()
    {
        var output = ConsoleLog.Output;
        ConsoleLog.Output = TextWriter.Null;
        using var host = Start(scene =>
        {
            scene.Add("Bad").Add<Failing>();
            scene.Add("Good").Add<Recorder>().Label = "good";
        });
        host.Frames(2);
        ConsoleLog.Output = output;

        Assert.Contains("good started", Calls);
    }

    HeadlessHost Start(params Action<Scene>[] scenes)
    {
        var definitions = new List<SceneDefinition>();
        foreach (var build in scenes)
            definitions.Add(new SceneDefinition(definitions.Count.ToString(), build));
        return new HeadlessHost(new AppDefinition { Scenes = definitions }, new AppOptions { DataFolder = _folder });
    }

    sealed class Recorder : Component
    {
        public string Label { get; set; } = "";

        protected override void OnCreated() => Calls.Add($"{Label} created");

        protected override void OnEnabled() => Calls.Add($"{Label} enabled");

        protected override void OnStarted() => Calls.Add($"{Label} started");

        protected override void OnDisabled() => Calls.Add($"{Label} disabled");

        protected override void OnDestroyed() => Calls.Add($"{Label} destroyed");
    }

    sealed class Failing : Component
    {
        protected override void OnCreated() => throw new InvalidOperationException("broken on purpose");

        protected override void OnUpdate() => throw new InvalidOperationException("broken on purpose");
    }
}
