using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Lessons;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Desktop.Scenes;

/// <summary>A level of the journey.</summary>
static class GameScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Game", BoundContext.Project,
    [
        .. LevelFeatures.All,
        typeof(LevelDisplayInstaller),
        typeof(LevelDataInstaller),
        typeof(WordListInstaller),
        typeof(StandardLevelCompletionInstaller),
        typeof(SwipeTutorialInstaller),
    ]);
}
