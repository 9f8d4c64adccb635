using Tervin.Engine;
using Tervin.Trellan.Overlay;

namespace Velk.Gallery.Specimens;

/// <summary>Keeps the finger away from the game while an answer is awaited.</summary>
sealed class Waiting : Specimen
{
    public override void Build(Ui ui)
    {
        GameScreen.Add(ui);
        OverlayTemplates.LoadingBlocker.Instantiate(ui.Parent);
    }
}
