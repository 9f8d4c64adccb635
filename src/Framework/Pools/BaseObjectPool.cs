/*
 * Turns the generic collector into a pool of scene objects copied from one template. Build has to
 * run before the first Spawn, as it supplies the template getter and the resting parent. The base
 * class then chooses between copying and reusing, and calls the overrides here to copy, wake, hide
 * or destroy.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Pool;

/// <summary>A pool of scene objects made from a template. Resting ones wait hidden below one parent.</summary>
public abstract class BaseObjectPool<TItem> : Collector<TItem, Transform?> where TItem : class
{
    /// <summary>
    /// Not readonly: Instantiate stores the template inside this struct, and on a readonly field it
    /// would store it in a passing copy and ask the getter again.
    /// </summary>
    TemplateSource _templates;
    Transform? _inactiveParent;

    private protected BaseObjectPool()
    {
    }

    /// <summary>Hands out an item below a parent; without one it stays where it rested.</summary>
    public TItem Spawn(Transform? parent = null) => Take(parent);

    internal void Build(Context ownerContext, int minimumCount, Transform inactiveParent, Func<Template> prefabGetter)
    {
        _templates = new TemplateSource(prefabGetter);
        _inactiveParent = inactiveParent;
        // Comes last because it already makes the first copies, which need the template source.
        Build(ownerContext, minimumCount, inactiveParent);
    }

    private protected abstract TItem FromRoot(Component root);

    private protected abstract SceneObject GetSceneObject(TItem item);

    protected sealed override TItem CreateInstance(Transform? parent) => FromRoot(_templates.Instantiate(parent));

    protected sealed override void ResetInstance(TItem item, Transform? parent)
    {
        var sceneObject = GetSceneObject(item);
        if (parent != null)
            sceneObject.SetParent(parent.Object, keepPlace: false);
        sceneObject.Active = _templates.StartsActive;
    }

    private protected sealed override bool Exists(TItem item) => GetSceneObject(item).Exists();

    private protected sealed override void Deactivate(TItem item)
    {
        var sceneObject = GetSceneObject(item);
        sceneObject.Active = false;
        // The parent may be gone by now; the item then rests where it is.
        if (_inactiveParent != null && _inactiveParent.Object.Exists())
            sceneObject.SetParent(_inactiveParent.Object, keepPlace: false);
    }

    private protected sealed override void Dispose(TItem item) => GetSceneObject(item).Destroy();
}
