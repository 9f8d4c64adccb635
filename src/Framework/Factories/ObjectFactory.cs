using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Factory;

/// <summary>Makes views and other components, each on a copy of one template. A view that is given back is destroyed.</summary>
public class ObjectFactory<TItem> : BaseObjectFactory<TItem>, IViewSource<TItem> where TItem : Component
{
    public virtual void Despawn(TItem item) => item.Object.Destroy();

    private protected sealed override TItem FromRoot(Component root) => (TItem)root;
}

/// <summary>Makes bare scene objects.</summary>
public class ObjectFactory : BaseObjectFactory<SceneObject>
{
    private protected sealed override SceneObject FromRoot(Component root) => root.Object;
}
