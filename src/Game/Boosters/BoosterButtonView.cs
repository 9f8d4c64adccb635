using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The round button of a helper, with what the player owns of it or what it costs.</summary>
public abstract class BoosterButtonView : Component
{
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

    void Show(Caption? tag, bool isUsable)
    {
        Count.Object.Active = tag == Count;
        Price.Object.Active = tag == Price;
        Button.interactable = isUsable;
    }
}
