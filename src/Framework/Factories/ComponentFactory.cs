using Tervin.Engine;

namespace Tervin.Palvo.Factory;

/// <summary>Adds components to objects that exist, or to a new one where none is given.</summary>
public abstract class ComponentFactory<TComponent> : ClassFactory<TComponent, SceneObject?> where TComponent : Component, new()
{
    protected override TComponent CreateInstance(SceneObject? owner) =>
        (owner.Exists() ? owner : new SceneObject(nameof(TComponent))).Add<TComponent>();
}
