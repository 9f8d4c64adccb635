using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Velk.Progression.Redeem;

namespace Velk.Modes.Daily;

/// <summary>Binds what the menu and the puzzle share: the records, the settings of the month and how today stands.</summary>
public sealed class DailyPuzzleProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<DailyPuzzleOpenCommand>();
        context.RegisterEvent<DailyPuzzleLevelCompleteEvent>();
        context.RegisterEvent<DailyPuzzleSunAddedEvent>();
        context.RegisterEvent<DailyPuzzleStateRefreshEvent>();
        context.RegisterEvent<DailyGrantRedeemedEvent>();
        context.RegisterTimer<DailyPuzzleMidnightTimer>();

        var periodLock = new PeriodLockedConfigService<DailyPuzzleConfig>(
            DailyPuzzlePeriodAdapter.FEATURE_ID, DailyPuzzleConfig.ReadLive, new DailyPuzzlePeriodAdapter());
        context.Register<DailyPuzzleConfig>().FromInstance(periodLock.Resolve(DateExtension.Now));
        context.Register<PeriodLockedConfigService<DailyPuzzleConfig>>().FromInstance(periodLock);

        context.Register<DailyPuzzleDataManager>().FromNew().NonLazy();
        context.Register<DailyPuzzleAnalyticsService>().FromNew().NonLazy();
        context.Register<DailyPuzzleStateService>().FromNew().NonLazy();
        context.Register<DailyProgressGrantService>().FromNew();
        context.Register<RedeemDailyGrantHandler>().FromNew().NonLazy();
        context.Register<DailyPuzzleNotificationManager>().FromNew().NonLazy();
        context.Register<DailyPuzzleAdmin>().FromNew().NonLazy();
    }
}
