using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Economy.CoinButton;

/// <summary>The player's coins in the upper left corner. A tap leads to the shop.</summary>
public sealed class ShopButtonView : Component
{
    public static readonly Template<ShopButtonView> Template = new(nameof(ShopButtonView), static (view, ui) =>
    {
        view._counter = ui.Counter(Icons.Coin);
        view.Button.TakesTwoAsOne = true;
    });

    Counter _counter = null!;

    public Button Button => _counter.Button;

    /// <summary>Where coins land.</summary>
    public Transform CoinIcon => _counter.Icon.Transform;

    public void SetCoinAmount(int amount) => _counter.Text = AmountText.Format(amount);
}
