namespace Tervin.Palvo.Pool;

/// <summary>Called each time the item is given back.</summary>
public interface IDespawnable
{
    void OnDespawn();
}
