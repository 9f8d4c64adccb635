using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay;

// Below the namespace, so that the SDK's own wheel is meant and not the ring of the look.
using Tervin.Quassel.Monetization;

/// <summary>How the SDK's own pieces look, above every scene.</summary>
public static class OverlayTemplates
{
    const int Strokes = 12;

    public static readonly Template<Canvas> Canvas = new("SdkCanvas", static (canvas, _) => canvas.Layer = DrawingLayers.Overlay);

    /// <summary>Keeps the player's finger away while an answer is awaited.</summary>
    public static readonly Template<Shape> LoadingBlocker = new("LoadingBlocker", static (blocker, ui) =>
    {
        blocker.Transform.Fill();
        blocker.Color = Palette.Dim.WithAlpha(0.4f);
        var seal = ui.Paper(72, 72, radius: 36);
        var wheel = new Ui(seal.Face.Object).Add<LoadingIndicator>();
        for (var i = 0; i < Strokes; i++)
        {
            var spoke = new Ui(wheel.Object).Inside("Spoke");
            spoke.Parent.Transform.Angles = new(0, 0, -360f / Strokes * i);
            spoke.Form(Palette.Ink.WithAlpha((i + 1f) / Strokes), 4, 10, 2).At(0, 17);
        }
    });
}
