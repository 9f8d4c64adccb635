using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Boosters.WordBank;

/// <summary>The bank beside the helpers, with a ring that fills.</summary>
static class WordBankButtonTemplate
{
    public static readonly Template<WordBankButtonView> Button = new("WordBank", static (view, ui) =>
    {
        view.Button = ui.RoundButton(Icons.WordBank, BoosterButtonView.CornerSize, 27);
        view.Progress = ui.Corner(view.Button, Corner.Middle).Ring(41, Hue.Saffron, 0);
    });
}
