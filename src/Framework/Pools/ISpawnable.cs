namespace Tervin.Palvo.Pool;

/// <summary>Called each time the item is handed out.</summary>
public interface ISpawnable
{
    void OnSpawn();
}
