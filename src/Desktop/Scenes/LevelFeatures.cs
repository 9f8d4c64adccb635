/*
 * Holds the one list of installers that the journey, daily and bonus scenes begin with, so that an
 * entry added here appears in all three.
 */
using System;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Tutorials;
using Velk.Board.Flights;
using Velk.Board.Layouts;
using Velk.Boosters;
using Velk.Boosters.Offer;
using Velk.Economy.CoinButton;
using Velk.Economy.Shop;
using Velk.LevelEnd;

namespace Velk.Desktop.Scenes;

/// <summary>What every level has, whatever its mode: board, words, helpers, the level's end.</summary>
static class LevelFeatures
{
    /// <summary>
    /// The daily scene hands this very array to SceneRecipe while the other two copy its entries
    /// into their own, so treat it as read-only.
    /// </summary>
    public static readonly Type[] All =
    [
        typeof(GameBackgroundInstaller),
        typeof(GameUILayoutInstaller),
        typeof(ShopButtonInstaller),
        typeof(ShopViewInstaller),
        typeof(LateGoodsInstaller),
        typeof(TutorialInstaller),
        typeof(InGameSettingsViewInstaller),
        typeof(GameMainInstaller),
        typeof(BoostersInstaller),
        typeof(WordFoundFlightInstaller),
        typeof(CelebrationInstaller),
        typeof(InterstitialShowerInstaller),
        typeof(InGameRewardedInstaller),
    ];
}
