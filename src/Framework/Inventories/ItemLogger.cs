namespace Tervin.Palvo.Inventory;

/// <summary>Writes down how amounts change.</summary>
public abstract class ItemLogger
{
    public abstract void Log(string id, int diff, int finalAmount, string? reason);
}
