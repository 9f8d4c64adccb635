using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The button with the lamp.</summary>
static class HintTemplate
{
    public static readonly Template<HintView> Button = new("Hint", static (view, ui) => view.DrawPaid(ui, Icons.Hint));
}
