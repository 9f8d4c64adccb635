/*
 * Binds what outlasts a single puzzle: the events, the midnight timer, the period lock of the
 * month and the services around the records. The completion handler, the report and the end screen
 * of a puzzle all resolve the DailyPuzzleDataManager bound here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Modes.Daily;

/// <summary>Binds what the menu and the puzzle share: the records, the settings of the month and how today stands.</summary>
public sealed class DailyPuzzleProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<DailyPuzzleOpenCommand>();
        // DailyLevelCompletionHandler sends this event and the next when a puzzle ends, the suns
        // first, and both after the records are written.
        context.RegisterEvent<DailyPuzzleLevelCompleteEvent>();
        context.RegisterEvent<DailyPuzzleSunAddedEvent>();
        context.RegisterEvent<DailyPuzzleStateRefreshEvent>();
        context.RegisterTimer<DailyPuzzleMidnightTimer>();

        context.RegisterPeriodLock(DailyPuzzlePeriodAdapter.FEATURE_ID, RC.daily_puzzle_config, new DailyPuzzlePeriodAdapter());
        context.Register<DailyPuzzleDataManager>().FromNew().NonLazy();
        context.Register<DailyPuzzleAnalyticsService>().FromNew().NonLazy();
        context.Register<DailyPuzzleStateService>().FromNew().NonLazy();
        context.Register<DailyProgressGrantService>().FromNew();
        context.Register<RedeemDailyGrantHandler>().FromNew().NonLazy();
        context.Register<DailyPuzzleNotificationManager>().FromNew().NonLazy();
        context.Register<DailyPuzzleAdmin>().FromNew().NonLazy();
    }
}
