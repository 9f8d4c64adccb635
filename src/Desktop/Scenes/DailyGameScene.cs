/*
 * Builds the daily scene from the shared level installers alone, plus what features bring to
 * DailyPuzzle.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Desktop.Scenes;

/// <summary>The puzzle of a day.</summary>
static class DailyGameScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("DailyGame", BoundContext.Project,
        LevelFeatures.All, static feature => feature.DailyPuzzle);
}
