using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;

namespace Velk.Boosters;

/// <summary>The button of a helper that is owned or bought: it shows which of the two comes next.</summary>
public abstract class PaidBoosterController<TView, TItem, TCommand> : BoosterButtonController<TView, TCommand>
    where TView : BoosterButtonView where TItem : Item where TCommand : Event, new()
{
    [Resolve] protected readonly FinalInventory inventory = null!;

    /// <summary>What lessons point at, while there is a button.</summary>
    public Transform? ButtonRect => view?.Holder;

    protected abstract int Price { get; }

    protected virtual bool CanAct => true;

    public override void Dismiss()
    {
        inventory.RemoveListener<TItem>(Follow);
        base.Dismiss();
    }

    protected override void Build()
    {
        view.Button.TakesTwoAsOne = true;
        Bind(view.Button);
        inventory.AddListener<TItem>(Follow);
        viewOperator!.OnCompletedClosing += () => inventory.RemoveListener<TItem>(Follow);
        Refresh();
    }

    protected void Refresh()
    {
        if (view == null)
            return;
        var owned = inventory.Get<TItem>();
        if (!CanAct)
            view.SetInactiveMode();
        else if (owned > 0)
            view.SetCreditMode(owned);
        else
            view.SetPriceMode(Price);
    }

    void Follow(int change, int amount) => Refresh();
}
