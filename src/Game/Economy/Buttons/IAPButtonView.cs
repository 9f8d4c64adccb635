using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Buttons;

/// <summary>A button that sells one thing; its price stands below.</summary>
public class IAPButtonView : Component
{
    Label _price = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>For the template of a feature's own button.</summary>
    public void Draw(Ui ui, float width = 220)
    {
        Button = ui.Button("", Hue.Saffron, width: width, height: 62);
        _price = ui.Text("", Lettering.Label).At(0, -50);
    }

    public void SetButtonText(string text) => Button.Get<Caption>()!.Label.SetTextRtl(text);

    public void SetPriceString(string priceString) => _price.SetTextRtl(priceString);

    public void SetInteractable(bool interactable) => Button.interactable = interactable;
}
