using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel.Golden;

/// <summary>Shows what can be won on the golden wheel.</summary>
public sealed class RotatorViewController : RotatorViewControllerBase<RotatorView>
{
    [Resolve] readonly IState _state = null!;

    protected override void Build(ViewModel model)
    {
        var items = _state.GetItems();
        for (var i = 0; i < items.Length; i++)
            ShowSlice(i, items[i].Item, SliceInk.OfGolden(i));
        base.Build(model);
    }
}
