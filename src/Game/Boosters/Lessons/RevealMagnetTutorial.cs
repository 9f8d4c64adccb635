/*
 * Fills in the booster lesson for the magnet: due from its tutorial level on, aimed at its button,
 * completed by MagnetCommand.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

public sealed class RevealMagnetTutorial : BoosterTutorial<MagnetCommand>
{
    [Resolve] readonly IMagnetButtonAnchor _anchor = null!;

    public override string Key => "magnet";

    protected override int Level => settings.PowerUp.MagnetTutorialLevel;

    protected override Transform? Button => _anchor.ButtonRect;

    protected override string TextKey => "MagnetTutorialText";
}
