/*
 * Fills in the booster lesson for the hint: due from its tutorial level on, aimed at its button,
 * completed by HintCommand.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

public sealed class RevealHintTutorial : BoosterTutorial<HintCommand>
{
    [Resolve] readonly IHintButtonAnchor _anchor = null!;

    public override string Key => "hint";

    protected override int Level => settings.PowerUp.HintTutorialLevel;

    protected override Transform? Button => _anchor.ButtonRect;

    protected override string TextKey => "HintTutorialText";
}
