using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The button that turns the board.</summary>
static class FlipTemplate
{
    public static readonly Template<FlipView> Button = new("Flip", static (view, ui) => view.Button = ui.RoundButton(Icons.Flip, BoosterButtonView.Size));
}
