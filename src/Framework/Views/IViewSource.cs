using Tervin.Engine;

namespace Tervin.Palvo.View;

/// <summary>Where a view controller's views come from and go back to: a pool or a factory.</summary>
public interface IViewSource<TView>
{
    TView Spawn(Transform? parent);

    void Despawn(TView item);
}
