using System;

namespace Tervin.Engine;

/// <summary>The hand of a recipe: puts new objects below one parent. A look adds its own pieces as extension methods.</summary>
public readonly record struct Ui(SceneObject Parent)
{
    /// <summary>A new object below the parent that carries a <typeparamref name="T"/>.</summary>
    public T Add<T>(string? name = null) where T : Component, new() => new SceneObject(name ?? typeof(T).Name, Parent).Add<T>();

    /// <summary>A piece whose hooks wait until it is whole, also when the parent is alive already.</summary>
    public T Build<T>(string name, Action<T, Ui> recipe) where T : Component, new() => new Template<T>(name, recipe).Instantiate(Parent);

    /// <summary>A new empty object below the parent, and the hand to fill it.</summary>
    public Ui Inside(string name) => new(new SceneObject(name, Parent));

    public Ui In(Component component) => new(component.Object);
}
