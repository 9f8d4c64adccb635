using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Tutorials;
using Velk.Boosters.WordBank;
using Velk.Economy.CoinButton;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.Endless;
using Velk.Economy.Offers.NoAds;
using Velk.Economy.Shop;
using Velk.Menu;
using Velk.Modes.Daily;

namespace Velk.Desktop.Scenes;

/// <summary>Where the player comes home to. A feature that shows itself in the menu adds its installer here.</summary>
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
        typeof(RemoveAdsMenuInstaller),
        typeof(VelkClubMenuInstaller),
        typeof(WordBankMenuInstaller),
        typeof(EndlessOfferMenuInstaller),
        typeof(DailyPuzzleMenuInstaller),
    ]);
}
