/*
 * Registers the services for the player's items, progress, levels and statistics. Install fetches
 * the level loop from the active game config, binds the services and lets the installers for
 * rewards and purchases add their own. LevelTypes runs during Install and builds the
 * DifficultyService from a remote text, or from the built-in one if that text cannot be parsed.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Play;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;

namespace Tervin.Trellan.Startup;

/// <summary>Binds what belongs to the player: possessions, progress and statistics. They begin when the loading screen may end.</summary>
public sealed class ProjectTrellanInstaller : Installer
{
    /// <summary>
    /// Serves twice: as the default handed to the remote config, and as the replacement for a value
    /// that cannot be parsed. It must itself be valid for DifficultyService.
    /// </summary>
    const string DefaultLevelTypes = "4-A,5-B,3-E,1-B,1-A,1-B,2-E,2-A,2-B,3-E,0-AAEBBEAAABEE";

    public override void Install(Context context)
    {
        // Fetched before the first binding, so an exception here leaves the context without a
        // half-finished set.
        var levelLoop = ActiveGameConfig.Instance.RuntimeConfig.RequireLevelLoop();

        context.Register<ImmediateInventory>().FromNew().NonLazy();
        context.Register<FinalInventory>().FromNew();
        context.Register<FirebaseLogger>().FromNew().To<ItemLogger>(FirebaseLogger.Id);
        context.Register<GrantLedger>().FromNew();
        context.Register<StarterCoinGranter>().FromNew().NonLazy();
        context.Register<InventoryAdmin>().FromNew().NonLazy();
        context.Register<ProgressTracker>().FromNew().ToSelf().To<IPlayerLevel>().NonLazy();
        context.Register<ProgressAdvanceService>().FromNew();
        context.Register<StatsService>().FromNew();
        // It works by listening to the inventory and not by being called, so it must exist without
        // anyone asking for it.
        context.Register<CoinStatsRecorder>().FromNew().NonLazy();
        context.Register<GamePropertiesService>().FromNew().ToSelf().To<IGamePropertiesTotals>().NonLazy();
        context.Register<BackgroundProvider>().FromNew();
        context.Register<PlayCommandHandler>().FromNew().NonLazy();
        context.Register<LevelLoopConfig>().FromInstance(levelLoop);
        context.Register<LevelLoopService>().FromNew().NonLazy();
        // The remote text is read at this point, and the finished object is bound.
        context.Register<DifficultyService>().FromInstance(LevelTypes());
        RewardsInstaller.AddTo(context);
        PurchasesInstaller.AddTo(context);
        context.RegisterEvent<PlayCommand>();
        context.RegisterEvent<MoveDoneEvent>();
        context.RegisterEvent<MoveUndoneEvent>();
    }

    static DifficultyService LevelTypes()
    {
        try
        {
            // The constructor is inside the try because it parses the text. Exceptions other than
            // the two named below still stop the installation.
            return new DifficultyService(RemoteConfigManager.GetStringValue(RC.level_type_config, DefaultLevelTypes));
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            // A slip in a remote value must keep nobody from playing.
            ConsoleLog.Error($"{RC.level_type_config} cannot be used: {exception.Message}");
            // An exception from this second attempt is not caught.
            return new DifficultyService(DefaultLevelTypes);
        }
    }
}
