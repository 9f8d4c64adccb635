using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>A named node of the scene tree: a place on the canvas that carries components and further objects.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    Scene? _scene;
    bool _active = true;
    bool _isAwake;
    bool _isEnding;

    /// <summary>A new object in the active scene, or below a parent.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name)
    {
        if (parent != null)
        {
            Attach(parent);
            _isAwake = parent._isAwake;
        }
        else
        {
            _scene = Scenes.ForNewObjects;
            _scene.RootList.Add(this);
            _isAwake = !_scene.IsBuilding;
        }
        ActiveInHierarchy = _isAwake && (parent?.ActiveInHierarchy ?? true);
    }

    SceneObject(string name)
    {
        Name = name;
        Transform = new Transform(this);
    }

    public string Name { get; set; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether it goes at the end of this frame.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>The scene this object stands in; none for the objects of a template.</summary>
    public Scene? Scene => Root._scene;

    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>The object's own flag; it is only seen when all its parents are active too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            if (_isAwake)
                RefreshActive(Parent?.ActiveInHierarchy ?? true);
            Transform.MarkChanged();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The place among the children of the same parent; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Transform.MarkChanged();
        }
    }

    List<SceneObject> Siblings => Parent?._children ?? _scene?.RootList ?? [this];

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Adopt(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Adopt(component);
        return component;
    }

    /// <summary>The first component of a type or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The first match on this object or below it, nearest branch first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !_active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public List<T> AllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The first match on this object or above it.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    public SceneObject? Find(string name)
    {
        foreach (var child in _children)
        {
            if (child.Name == name)
                return child;
        }
        return null;
    }

    /// <summary>Moves the object below another (or to the top of its scene), keeping its place on screen if asked.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new ArgumentException($"\"{Name}\" cannot move below itself.");
        }

        var place = Transform.Snapshot();
        var scene = Scene;
        Siblings.Remove(this);
        Parent = null;
        if (parent != null)
        {
            _scene = null;
            Attach(parent);
        }
        else
        {
            _scene = scene ?? Scenes.ForNewObjects;
            _scene.RootList.Add(this);
        }

        Transform.MarkChanged();
        if (keepPlace)
            Transform.Restore(place);
        if (!_isAwake && (parent?._isAwake ?? !_scene!.IsBuilding))
            Wake();
        else if (_isAwake)
            RefreshActive(parent?.ActiveInHierarchy ?? true);
    }

    /// <summary>Lets the object (with all above it) outlive changes of scene.</summary>
    public void Persist()
    {
        var root = Root;
        if (root._scene == null || root._scene == Scenes.Kept)
            return;
        root._scene.RootList.Remove(root);
        root._scene = Scenes.Kept;
        root._scene.RootList.Add(root);
    }

    /// <summary>Removes the object with all below it at the end of the frame.</summary>
    public void Destroy()
    {
        IsLeaving = true;
        World.DestroyLater(this);
    }

    public void DestroyNow()
    {
        if (_isEnding || IsDestroyed)
            return;
        if (_isAwake)
            RefreshActive(false);
        End();
        Siblings.Remove(this);
        Parent = null;
        _scene = null;
        Transform.MarkChanged();
    }

    public override string ToString() => Name;

    /// <summary>An object outside every scene, whose hooks wait until it is placed.</summary>
    internal static SceneObject Unplaced(string name) => new(name);

    /// <summary>Gives an unplaced tree its parent, or a place at the top of the scene.</summary>
    internal void Place(SceneObject? parent)
    {
        if (parent != null)
        {
            Attach(parent);
        }
        else
        {
            _scene = Scenes.ForNewObjects;
            _scene.RootList.Add(this);
        }
        Transform.MarkChanged();
        if (parent?._isAwake ?? !_scene!.IsBuilding)
            Wake();
    }

    /// <summary>Runs the waiting hooks of a tree that now stands: all "created", parents first, then "enabled".</summary>
    internal void Wake()
    {
        WakeTree();
        RefreshActive(Parent?.ActiveInHierarchy ?? true);
    }

    internal void Remove(Component component)
    {
        if (!_components.Contains(component))
            return;
        component.End();
        component.IsRemoved = true;
        _components.Remove(component);
        Transform.MarkChanged();
    }

    void Attach(SceneObject parent)
    {
        Parent = parent;
        parent._children.Add(this);
    }

    void Adopt(Component component)
    {
        component.Attach(this);
        _components.Add(component);
        if (!_isAwake)
            return;
        component.Create();
        component.RefreshRunning();
    }

    void WakeTree()
    {
        if (_isAwake)
            return;
        _isAwake = true;
        // Known before the first hook, which may start routines and add objects that are active at once.
        ActiveInHierarchy = _active && (Parent?.ActiveInHierarchy ?? true);
        // By index: a hook may add components and children, which then wake by themselves.
        for (var i = 0; i < _components.Count; i++)
            _components[i].Create();
        EachChild(static child => child.WakeTree());
    }

    void RefreshActive(bool parentActive)
    {
        ActiveInHierarchy = parentActive && _active && !IsDestroyed;
        for (var i = 0; i < _components.Count; i++)
            _components[i].RefreshRunning();
        EachChild(static child =>
        {
            if (child._isAwake)
                child.RefreshActive(child.Parent!.ActiveInHierarchy);
        });
    }

    // A hook may move its object among its neighbours, or take it elsewhere: none may be left out.
    void EachChild(Action<SceneObject> visit)
    {
        for (var i = 0; i < _children.Count;)
        {
            var child = _children[i];
            visit(child);
            if (i < _children.Count && _children[i] == child)
                i++;
        }
    }

    // Children end first, so that their last words still reach what stands above them.
    void End()
    {
        _isEnding = true;
        for (var i = _children.Count - 1; i >= 0; i--)
        {
            // Last words may take neighbours away.
            if (i < _children.Count)
                _children[i].End();
        }
        for (var i = 0; i < _components.Count; i++)
            _components[i].End();
        IsDestroyed = true;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !_active)
            return;
        foreach (var component in _components)
        {
            if (component is T match)
                found.Add(match);
        }
        foreach (var child in _children)
            child.Collect(found, includeInactive);
    }
}
