using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Buttons;

/// <summary>A button that sells one thing; the price stands beside the word.</summary>
public class IAPButtonView : Component
{
    const float Width = 244;
    const float Height = 68;
    const float PriceWidth = 96;
    const float WordWidth = 108;

    /// <summary>Between one swell and the next.</summary>
    const double Pause = 2.6;

    Tween? _attractor;
    Label _word = null!;
    Block _price = null!;
    Label _priceText = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>For the template of a feature's own button.</summary>
    public void Draw(Ui ui)
    {
        Button = ui.PrimaryButton("", width: Width, height: Height);
        ui = new Ui(Button.Get<Block>()!.Face.Object);
        _word = ui.Text("", Lettering.LargeButton.DownTo(12), WordWidth, 40);
        _price = ui.Paper(PriceWidth, 34, 12, depth: 3).At(56, 1);
        _price.Edge.Shadow = null;
        _priceText = new Ui(_price.Face.Object).Text("", Lettering.Button.DownTo(9), PriceWidth - 12, 30);
        SetPriceString("");
        SetInteractable(true);
    }

    public void SetButtonText(string text) => _word.SetTextRtl(text);

    /// <summary>Without a price, the next tap costs nothing.</summary>
    public void SetPriceString(string priceString)
    {
        _priceText.SetTextRtl(priceString);
        _price.Object.Active = priceString != "";
        _word.At(priceString == "" ? 0 : -57, 0);
    }

    public void SetInteractable(bool interactable)
    {
        Button.interactable = interactable;
        _word.Color = interactable ? Hue.Persimmon.Label : Hue.Persimmon.DisabledLabel;
        var hue = Hue.Saffron;
        (_price.Face.Color, _price.Edge.Color) = interactable ? (hue.Face, hue.Edge) : (hue.DisabledFace, hue.DisabledEdge);
        _priceText.Color = interactable ? hue.Label : hue.DisabledLabel;
    }

    /// <summary>Whether the button swells now and then, to draw the eye here.</summary>
    public void SetAttractorActive(bool isActive)
    {
        _attractor?.Kill();
        Button.Transform.Scale = Vector3.One;
        if (isActive)
            _attractor = Tweens.Sequence().Wait(Pause).Append(Button.Transform.PunchScale(0.06f, 0.6, vibrato: 1, elasticity: 0.5f)).Repeat(-1).TiedTo(Object, WhenDisabled.Kill);
    }

    protected override void OnEnabled() => SetAttractorActive(true);
}
