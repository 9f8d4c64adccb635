using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel.Golden;

/// <summary>Shows what can be won on the golden wheel.</summary>
public sealed class RotatorViewController : RotatorViewControllerBase<RotatorView>
{
    /// <summary>Who has paid for a prize wants to see what it is.</summary>
    const double PrizeTime = 1.4;

    [Resolve] readonly IState _state = null!;

    /// <summary>Lets the player look at a prize before it leaves.</summary>
    public void PresentPrize(int index, Action callback)
    {
        if (isOpen)
            view.Disc.Present(index, PrizeTime, callback);
        else
            callback();
    }

    protected override void Build(ViewModel model)
    {
        var items = _state.GetItems();
        view.Divide(items.Length);
        for (var i = 0; i < items.Length; i++)
            ShowSlice(i, items[i].Item, SliceInk.OfGolden(i));
        base.Build(model);
    }
}
