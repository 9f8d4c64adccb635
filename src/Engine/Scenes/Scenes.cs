using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>The scenes of the program: one is active, and changes happen whole, at the start of a frame.</summary>
public static class Scenes
{
    static IReadOnlyList<SceneDefinition> _definitions = [];
    static int _next = -1;

    public static event Action<Scene>? Loaded;

    public static event Action<Scene>? Unloaded;

    public static Scene Active { get; private set; } = new("", -1);

    /// <summary>Holds the objects that outlive changes of scene.</summary>
    public static Scene Kept { get; private set; } = new("Kept", -1);

    public static IReadOnlyList<SceneDefinition> All => _definitions;

    internal static Scene ForNewObjects => Active;

    public static bool Has(string name) => IndexOf(name) >= 0;

    /// <summary>Loads a scene at the start of the next frame.</summary>
    public static void Load(string name)
    {
        var index = IndexOf(name);
        if (index < 0)
        {
            ConsoleLog.Error($"There is no scene \"{name}\".");
            return;
        }
        _next = index;
    }

    public static void Load(int buildIndex) => Load(_definitions[buildIndex].Name);

    /// <summary>The first component of a type or interface in the loaded scenes.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class =>
        Find<T>(Active, includeInactive) ?? Find<T>(Kept, includeInactive);

    /// <summary>Everything finds its place anew.</summary>
    internal static void MeasureAgain()
    {
        foreach (var root in (SceneObject[])[.. Kept.RootList, .. Active.RootList])
            root.Transform.MarkChanged();
    }

    internal static void Define(IReadOnlyList<SceneDefinition> definitions) => _definitions = definitions;

    internal static void LoadPending()
    {
        if (_next < 0)
            return;
        var index = _next;
        _next = -1;
        LoadNow(index);
    }

    internal static void Reset()
    {
        Clear(Active);
        Clear(Kept);
        Active = new Scene("", -1);
        Kept = new Scene("Kept", -1);
        _definitions = [];
        _next = -1;
        Loaded = null;
        Unloaded = null;
    }

    static void LoadNow(int index)
    {
        var old = Active;
        Clear(old);
        if (old.BuildIndex >= 0)
            Tell(Unloaded, old);
        // Whatever a listener has added to a scene that is gone.
        Clear(old);

        var scene = new Scene(_definitions[index].Name, index) { IsBuilding = true };
        Active = scene;
        Guard.Run(() => _definitions[index].Build(scene));
        scene.IsBuilding = false;
        // Hooks of an early object may add or remove others at the top; the recipe may have given some to the kept ones.
        foreach (var root in (SceneObject[])[.. Kept.RootList, .. scene.RootList])
            root.Wake();
        Clock.TellLoaded();
        Tell(Loaded, scene);
    }

    static void Clear(Scene scene)
    {
        while (scene.RootList.Count > 0)
            scene.RootList[^1].DestroyNow();
    }

    static void Tell(Action<Scene>? listeners, Scene scene)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(() => listener(scene));
    }

    static T? Find<T>(Scene scene, bool includeInactive) where T : class
    {
        foreach (var root in scene.RootList)
        {
            if (root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    static int IndexOf(string name)
    {
        for (var i = 0; i < _definitions.Count; i++)
        {
            if (_definitions[i].Name == name)
                return i;
        }
        return -1;
    }
}
