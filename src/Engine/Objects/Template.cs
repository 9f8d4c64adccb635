using System;

namespace Tervin.Engine;

/// <summary>A named recipe in code that builds an object tree.</summary>
public abstract class Template
{
    private protected Template(string name) => Name = name;

    public string Name { get; }

    /// <summary>The type of component that the tree's root carries.</summary>
    public abstract Type RootType { get; }

    /// <summary>Whether copies begin active; known once there has been one.</summary>
    public bool StartsActive { get; private protected set; } = true;

    /// <summary>Builds a copy below a parent (or at the top of the scene); its hooks run before this returns.</summary>
    public abstract Component InstantiateRoot(SceneObject? parent = null);
}

/// <summary>A recipe whose root carries a <typeparamref name="T"/>.</summary>
public sealed class Template<T> : Template where T : Component, new()
{
    readonly Action<T, Ui> _recipe;
    T? _sample;

    public Template(string name, Action<T, Ui> recipe) : base(name) => _recipe = recipe;

    public Template(string name) : this(name, static (_, _) => { })
    {
    }

    public override Type RootType => typeof(T);

    /// <summary>The recipe's root outside every scene, for reading its settings; its hooks never run.</summary>
    public T Sample => _sample ??= Build();

    public override Component InstantiateRoot(SceneObject? parent = null) => Instantiate(parent);

    public T Instantiate(SceneObject? parent = null)
    {
        var root = Build();
        root.Object.Place(parent);
        return root;
    }

    T Build()
    {
        var root = SceneObject.Unplaced(Name).Add<T>();
        _recipe(root, new Ui(root.Object));
        StartsActive = root.Object.Active;
        return root;
    }
}
