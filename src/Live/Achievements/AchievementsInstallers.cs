using Tervin.Palvo.ServiceLocator;

namespace Velk.Achievements;

/// <summary>Binds the counters and what becomes of them. They come after the migration of old saves, whose counts they continue.</summary>
public sealed class AchievementsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ReportedAchievementStore>().FromNew().NonLazy();
        context.Register<GameMetricsService>().FromNew().NonLazy();
        context.Register<GameCenterAchievementTracker>().FromNew().NonLazy();
        context.Register<GameCenterLeaderboardTracker>().FromNew().NonLazy();
        context.Register<GameCenterService>().FromNew().NonLazy();
        context.RegisterEvent<GameCenterAuthStateChangedEvent>();
    }
}

/// <summary>Lets the counters hear of a level.</summary>
public sealed class GameCenterRelayInstaller : Installer
{
    public override void Install(Context context) => context.Register<GameCenterGameEventRelay>().FromNew().NonLazy();
}

/// <summary>Lets them hear that it was won.</summary>
public sealed class GameCenterWinInstaller : Installer
{
    public override void Install(Context context) => context.Register<GameCenterWinRelay>().FromNew().NonLazy();
}
