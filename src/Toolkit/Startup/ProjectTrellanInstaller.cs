using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;

namespace Tervin.Trellan.Startup;

/// <summary>Binds what belongs to the player: possessions, progress and statistics. They begin when the loading screen may end.</summary>
public sealed class ProjectTrellanInstaller : Installer
{
    public override void Install(Context context)
    {
        var levelLoop = ActiveGameConfig.Instance.RuntimeConfig.RequireLevelLoop();

        context.Register<ImmediateInventory>().FromNew().NonLazy();
        context.Register<FinalInventory>().FromNew();
        context.Register<FirebaseLogger>().FromNew().To<ItemLogger>(FirebaseLogger.Id);
        context.Register<StarterCoinGranter>().FromNew().NonLazy();
        context.Register<InventoryAdmin>().FromNew().NonLazy();
        context.Register<ProgressTracker>().FromNew().ToSelf().To<IPlayerLevel>().NonLazy();
        context.Register<ProgressAdvanceService>().FromNew();
        context.Register<StatsService>().FromNew();
        context.Register<CoinStatsRecorder>().FromNew().NonLazy();
        context.Register<GamePropertiesService>().FromNew().ToSelf().To<IGamePropertiesTotals>().NonLazy();
        context.Register<LevelLoopConfig>().FromInstance(levelLoop);
        context.Register<LevelLoopService>().FromNew().NonLazy();
        context.RegisterEvent<MoveDoneEvent>();
        context.RegisterEvent<MoveUndoneEvent>();
    }
}
