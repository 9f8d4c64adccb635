using Tervin.Engine;
using Tervin.Palvo.View;

namespace Velk.Gallery;

/// <summary>Makes every piece anew: a specimen needs no pool.</summary>
sealed class Fresh<T>(Template<T> template) : IViewSource<T> where T : Component, new()
{
    public T Spawn(Transform? parent) => template.Instantiate(parent?.Object);

    public void Despawn(T item) => item.Object.Destroy();
}
