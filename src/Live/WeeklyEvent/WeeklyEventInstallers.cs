using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Velk.Reports;

namespace Velk.WeeklyEvent;

/// <summary>Binds the event for the whole program.</summary>
public sealed class WeeklyEventProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        var config = context.RegisterPeriodLock(WeeklyEventPeriodAdapter.FEATURE_ID, RC.weekly_event_config, new WeeklyEventPeriodAdapter());
        context.Register<WeeklyEventScheduler>().FromInstance(new WeeklyEventScheduler(config));
        context.Register<WeeklyEventDataManager>().FromNew();
        context.Register<WeeklyEventController>().FromNew().NonLazy();
        context.Register<WeeklyEventNotificationManager>().FromNew().NonLazy();
        context.Register<WeeklyEventAdmin>().FromNew().NonLazy();
        context.Register<WeeklyEventAudioSource>().FromNew();
        context.RegisterTimer<WeeklyEventUpdateTimer>();
        context.RegisterEvent<WeeklyEventStateRefreshEvent>();
        context.RegisterEvent<WeeklyEventOpenCommand>();
    }
}

/// <summary>Lets the event be seen, in the menu and between two levels.</summary>
public sealed class WeeklyEventMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<WeeklyEventViewController>().FromNew().NonLazy();
        context.RegisterFactory(WeeklyEventTemplates.View).To<IViewSource<WeeklyEventView>>();
        context.Register<WeeklyEventButtonViewController>().FromNew().NonLazy();
    }
}

/// <summary>Lets it show itself, which it does only in the menu.</summary>
public sealed class WeeklyEventAutoOpenInstaller : Installer
{
    public override void Install(Context context) => context.RegisterAutoOpener<WeeklyEventAutoOpener>();
}

/// <summary>Lets words carry something.</summary>
public sealed class WeeklyEventGameInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<WeeklyEventItemCollectedEvent>();
        context.Register<WeeklyEventItemCollector>().FromNew().ToSelf().To<ILevelCollection>().NonLazy();
        context.Register<WeeklyEventAnalyticsService>().FromNew().NonLazy();
    }
}

/// <summary>Shows in a level what its words carry, and counts it.</summary>
public sealed class WeeklyEventCounterInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<WeeklyEventItemCounterViewController>().FromNew().NonLazy();
        context.RegisterFactory(WeeklyEventTemplates.Counter).To<IViewSource<WeeklyEventItemCounterView>>();
    }
}

/// <summary>In a bonus round the same is collected unseen.</summary>
public sealed class BonusWeeklyEventGameInstaller : Installer
{
    public override void Install(Context context) => context.Register<BonusWeeklyEventDriver>().FromNew().NonLazy();
}
