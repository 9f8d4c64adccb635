namespace Tervin.Palvo.Inventory;

/// <summary>Amounts on their way from one inventory to another.</summary>
public sealed class TransferInventory : TemporaryInventory
{
    readonly Inventory _source;

    internal TransferInventory(Inventory source) => _source = source;

    /// <summary>Takes the amounts from where they came and adds them there. Each transfer is completed once.</summary>
    public void To(Inventory destination, string? reason = null)
    {
        foreach (var (kind, item) in Items)
        {
            // Asked first: if nothing can arrive there, nothing may leave here.
            destination.Get(kind);
            _source.AddInternal(kind, -item.amount, reason);
            destination.AddInternal(kind, item.amount, reason);
        }
    }
}
