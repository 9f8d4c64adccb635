using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Start;

namespace Velk.Desktop.Scenes;

/// <summary>The first picture. It leads on at once; the player's own services are not there yet.</summary>
static class SplashScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Splash", BoundContext.Bootstrap,
    [
        typeof(SplashInstaller),
    ]);
}
