using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The round button of a helper, with what the player owns of it or what it costs.</summary>
public abstract class BoosterButtonView : Component
{
    internal const float Size = 54;

    /// <summary>Those that stand in the corners are smaller.</summary>
    internal const float CornerSize = 48;

    const int MostShown = 99;

    public Button Button { get; internal set; } = null!;

    /// <summary>What lessons point at.</summary>
    public Transform Holder => Button.Transform;

    internal Caption Count { get; set; } = null!;

    internal Caption Price { get; set; } = null!;

    /// <summary>A count that a badge has room for.</summary>
    public static string CountText(int count) => count > MostShown ? $"{MostShown}+" : $"{count}";

    public void SetCreditMode(int count)
    {
        Count.Text = CountText(count);
        Show(Count, isUsable: true);
    }

    public void SetPriceMode(int price)
    {
        Price.Text = $"{price}";
        Show(Price, isUsable: true);
    }

    /// <summary>There is nothing left that it could do.</summary>
    public void SetInactiveMode() => Show(null, isUsable: false);

    /// <summary>Draws a helper that is owned or bought.</summary>
    internal void DrawPaid(Ui ui, string icon)
    {
        Button = ui.RoundButton(icon, Size);
        Count = ui.Below(Button).Badge();
        Price = ui.Below(Button).PriceTag(Icons.Coin);
    }

    void Show(Caption? tag, bool isUsable)
    {
        Count.Object.Active = tag == Count;
        Price.Object.Active = tag == Price;
        Button.interactable = isUsable;
    }
}
