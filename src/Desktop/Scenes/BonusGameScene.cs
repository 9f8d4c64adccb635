/*
 * Builds the bonus scene from the shared level installers, the journey's level end and whatever
 * features bring to BonusRound.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Desktop.Scenes;

/// <summary>A round against the clock.</summary>
static class BonusGameScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("BonusGame", BoundContext.Project,
    [
        .. LevelFeatures.All,
        typeof(EndGameInstaller),
    ], static feature => feature.BonusRound);
}
