using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Desktop.Scenes;

/// <summary>A level of the journey.</summary>
static class GameScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Game", BoundContext.Project,
    [
        .. LevelFeatures.All,
    ]);
}
