namespace Tervin.Palvo.Inventory;

/// <summary>An item whose changes are written down.</summary>
public interface ILoggable
{
    string itemId { get; }
}
