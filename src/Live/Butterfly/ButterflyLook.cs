using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Butterfly;

/// <summary>The drawings of each colour, and how its wings move.</summary>
static class ButterflyLook
{
    const int Fps = 20;

    /// <summary>Times that the wings go down or up while it flies: 1.6 seconds.</summary>
    const int FlightStrokes = 8;

    const int Folds = 4;

    public static string IconOf(ButterflyColor? color) => color switch
    {
        ButterflyColor.Golden => Icons.ButterflyGolden,
        ButterflyColor.Purple => Icons.ButterflyPurple,
        ButterflyColor.Blue => Icons.ButterflyBlue,
        _ => Icons.ButterflyOrange,
    };

    /// <summary>Lets a picture flap: once, or as long as a flight takes.</summary>
    public static void Flap(this UISpriteAnimator wings, ButterflyColor color, bool isFlight)
    {
        var drawing = Resources.Load<VectorPicture>($"pictures/butterflies/{color.ToString().ToLowerInvariant()}");
        IPictureSource[] folds = [.. Enumerable.Range(1, Folds).Select(fold => drawing?.Layer($"fold-{fold}")).OfType<IPictureSource>()];
        wings.Fps = Fps;
        wings.Parts = folds.Length == 0 ? [] : [new(folds) { Way = UISpriteAnimationPart.Direction.ForwardPingPong, RunCount = isFlight ? FlightStrokes : 2 }];
    }
}
