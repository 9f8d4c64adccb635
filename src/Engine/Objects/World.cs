/*
 * Keeps created components in lists by the hooks they override and runs those hooks in rounds.
 * Component.Create registers and Component.End unregisters; being enabled only decides whether a
 * round calls a listed component. Update first starts the waiting components, then updates the
 * started ones. Unregister leaves null gaps in the lists, and EndFrame closes them after carrying
 * out the queued removals.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Everything that lives in the running program: who is called each frame, who starts, who ends.</summary>
static class World
{
    static readonly List<Component?> Updating = [];
    static readonly List<Component?> LateUpdating = [];
    static readonly List<Component?> Resizing = [];
    static readonly List<Component?> Listening = [];
    static readonly List<Component> Starting = [];
    static readonly List<object> Ending = [];
    static bool _hasGaps;

    public static void Register(Component component)
    {
        if (component.Hooks.Updates)
            Updating.Add(component);
        if (component.Hooks.LateUpdates)
            LateUpdating.Add(component);
        if (component.Hooks.Resizes)
            Resizing.Add(component);
        if (component.Hooks.Application)
            Listening.Add(component);
    }

    public static void Unregister(Component component)
    {
        Leave(Updating, component, component.Hooks.Updates);
        Leave(LateUpdating, component, component.Hooks.LateUpdates);
        Leave(Resizing, component, component.Hooks.Resizes);
        Leave(Listening, component, component.Hooks.Application);
    }

    public static void StartLater(Component component) => Starting.Add(component);

    public static void DestroyLater(object target) => Ending.Add(target);

    public static void Update()
    {
        // What an early "started" wakes starts in the same round, before the first update.
        for (var i = 0; i < Starting.Count; i++)
            Starting[i].Start();
        // A component disabled before its turn is dropped here unstarted; RefreshRunning queues it
        // again when it next runs.
        Starting.Clear();
        Each(Updating, static c => c.Update());
    }

    public static void LateUpdate() => Each(LateUpdating, static c => c.LateUpdate());

    public static void Resize()
    {
        for (var i = 0; i < Resizing.Count; i++)
        {
            // IsRunning is tested first because TakeResized uses up the change. The last size
            // begins as NaN, so a transform's first check counts as resized.
            if (Resizing[i] is { IsRunning: true } component && component.Transform.TakeResized())
                Guard.Run(component, static c => c.Resize());
        }
    }

    public static void Pause(bool paused)
    {
        // A copy, since a hook may add components and so break the enumeration. One that ends
        // midway is still in the copy, but its IsRunning is false by then.
        foreach (var component in Listening.ToArray())
        {
            if (component is { IsRunning: true })
                Guard.Run(() => component.Pause(paused));
        }
    }

    public static void Focus(bool focused)
    {
        foreach (var component in Listening.ToArray())
        {
            if (component is { IsRunning: true })
                Guard.Run(() => component.Focus(focused));
        }
    }

    public static void Quit()
    {
        foreach (var component in Listening.ToArray())
        {
            if (component is { IsRunning: true })
                Guard.Run(component, static c => c.Quit());
        }
    }

    public static void EndFrame()
    {
        // Count is read anew each time, so removals queued by a dying component's hooks happen in
        // this same pass. Queuing a target twice is harmless: DestroyNow and Remove return early
        // the second time.
        for (var i = 0; i < Ending.Count; i++)
        {
            if (Ending[i] is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else if (Ending[i] is Component component)
                component.Object.Remove(component);
        }
        Ending.Clear();

        if (!_hasGaps)
            return;
        _hasGaps = false;
        Updating.RemoveAll(static c => c == null);
        LateUpdating.RemoveAll(static c => c == null);
        Resizing.RemoveAll(static c => c == null);
        Listening.RemoveAll(static c => c == null);
    }

    public static void Clear()
    {
        Starting.Clear();
        Ending.Clear();
        // With Ending empty this destroys nothing and only closes gaps; registered components stay
        // listed.
        EndFrame();
    }

    // Called every frame; a component created during the round joins it at its end but runs only once started.
    static void Each(List<Component?> components, Action<Component> hook)
    {
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is { IsRunning: true, IsStarted: true } component)
                Guard.Run(component, hook);
        }
    }

    // A gap instead of a removal keeps a round in progress on its way.
    static void Leave(List<Component?> components, Component component, bool isMember)
    {
        if (!isMember)
            return;
        var index = components.IndexOf(component);
        if (index < 0)
            return;
        // With A, B, C listed and B ending during its own call at index 1, removal would shift C
        // to 1 and the round would go on to 2, skipping C.
        components[index] = null;
        _hasGaps = true;
    }
}
