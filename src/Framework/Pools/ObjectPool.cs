using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Pool;

/// <summary>A pool of views and other components, each on a copy of one template.</summary>
public class ObjectPool<TItem> : BaseObjectPool<TItem>, IViewSource<TItem> where TItem : Component
{
    private protected sealed override TItem FromRoot(Component root) => (TItem)root;

    private protected sealed override SceneObject GetSceneObject(TItem item) => item.Object;
}

/// <summary>A pool of bare scene objects.</summary>
public class ObjectPool : BaseObjectPool<SceneObject>
{
    private protected sealed override SceneObject FromRoot(Component root) => root.Object;

    private protected sealed override SceneObject GetSceneObject(SceneObject item) => item;
}
