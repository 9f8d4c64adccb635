/*
 * Builds the menu scene from its own list, without LevelFeatures.All, and adds what features bring
 * to Menu. The tutorial and shop installers also stand in that shared list, so a change to one of
 * them shows in the menu and in levels alike.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Tutorials;
using Velk.Economy.CoinButton;
using Velk.Economy.Shop;
using Velk.Menu;

namespace Velk.Desktop.Scenes;

/// <summary>Where the player comes home to.</summary>
static class MenuScene
{
    public static readonly SceneDefinition Definition = SceneRecipe.Create("Menu", BoundContext.Project,
    [
        typeof(MenuBackgroundInstaller),
        typeof(SeasonalBackgroundConfigurerInstaller),
        typeof(TutorialInstaller),
        typeof(MenuInstaller),
        typeof(SettingsViewInstaller),
        typeof(LanguageSelectionViewInstaller),
        typeof(ShopButtonInstaller),
        typeof(ShopViewInstaller),
        typeof(PendingRewardInstaller),
    ], static feature => feature.Menu);
}
