/*
 * Builds the scene of a journey level. The shared installers come first, then those for the
 * journey's level data, word list, covers, mechanics, tutorials and level end, and last what
 * features bring to Level. SceneRecipe keeps this order when it fills the context.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Covers;
using Velk.Board.Layouts;
using Velk.Board.Lessons;
using Velk.Board.Levels;
using Velk.Board.Mechanics;
using Velk.Board.Session;
using Velk.Board.WordList;
using Velk.Boosters;

namespace Velk.Desktop.Scenes;

/// <summary>A level of the journey.</summary>
static class GameScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Game", BoundContext.Project,
    [
        .. LevelFeatures.All,
        typeof(LevelDisplayInstaller),
        typeof(LevelDataInstaller),
        typeof(WordCoverInstaller),
        typeof(WordListInstaller),
        typeof(MechanicsInstaller),
        typeof(StandardLevelCompletionInstaller),
        typeof(SwipeTutorialInstaller),
        typeof(EndGameInstaller),
        typeof(FireworksGameInstaller),
        typeof(BoosterTutorialInstaller),
    ], static feature => feature.Level);
}
