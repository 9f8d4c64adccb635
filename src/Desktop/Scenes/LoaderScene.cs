using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General.LanguageSelection;
using Velk.Start;

namespace Velk.Desktop.Scenes;

/// <summary>What the player sees while the game gets ready. The player's own services come during it, so it cannot ask for them.</summary>
static class LoaderScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Loader", BoundContext.Bootstrap,
    [
        typeof(BackgroundContextInstaller),
        typeof(SeasonalBackgroundConfigurerInstaller),
        typeof(LoaderInstaller),
        typeof(LanguageSelectionViewInstaller),
    ]);
}
