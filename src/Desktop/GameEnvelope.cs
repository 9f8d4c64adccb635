/*
 * Registers the game's languages and its configuration, from the scenes and the shop to the
 * features and statistics. Composition runs it before it adds the SDK, and also on its own when
 * the program is already running and only a text has to be shown.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Progress;
using Velk.Desktop.Scenes;
using Velk.Economy.Catalogue;

namespace Velk.Desktop;

using Tervin.Trellan.General;

/// <summary>What this game tells the parts that all our games share.</summary>
static class GameEnvelope
{
    public static void Register()
    {
        // Loaded once and used twice: its text tables feed the localization, and the catalogue
        // itself goes into the configuration.
        var languages = LanguageCatalogProvider.Load();
        // The SDK's own panels speak out of the same files.
        DeveloperData.Instance.LocalizationData = ResourceData.Instance.InternalLocalizationData = languages.TextTables();

        // Features.InstallersFor reads the active features from this configuration, so it must be
        // registered before any context is built.
        Resources.Register(nameof(ActiveGameConfig), new ActiveGameConfig(new GameRuntimeConfig
        {
            GameKey = "velk",
            IapKeyPrefix = "velk.",
            Scenes =
            [
                new(Scene.Loader, LoaderScene.Definition.Name),
                new(Scene.Menu, MenuScene.Definition.Name),
                new(Scene.Game, GameScene.Definition.Name),
                new(Scene.DailyGame, DailyGameScene.Definition.Name),
                new(Scene.BonusGame, BonusGameScene.Definition.Name),
            ],
            LanguageCatalog = languages,
            LevelLoop = LevelLoopConfig.OfJourney(),
            IapConfigProvider = ShopCatalogue.Create("velk."),
            Features = Features.All,
            Statistics = ["level", "explore", "word", "extra_word", "hint", "magnet", "flip", "coin+", "coin-", "iap"],
        }));
    }
}
