/*
 * Splits the trail's bindings by where they are needed. The project installer holds the config,
 * records, controller, timers and events that the other installers' classes rely on. The menu
 * installer adds the popup and button, the auto opener stands apart so that the end screen can do
 * without it, and the game installer adds the word counter.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WordTrail;

/// <summary>Binds the trail for the whole program.</summary>
public sealed class WordTrailProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        var config = context.RegisterPeriodLock(WordTrailPeriodAdapter.FEATURE_ID, RC.word_trail_config, new WordTrailPeriodAdapter());
        // Built by hand from the config that the period lock returned, so that the calendar
        // follows that same config.
        context.Register<WordTrailScheduler>().FromInstance(new WordTrailScheduler(config));
        context.Register<WordTrailDataManager>().FromNew();
        context.Register<WordTrailController>().FromNew().NonLazy();
        context.Register<WordTrailNotificationManager>().FromNew().NonLazy();
        context.Register<WordTrailAdmin>().FromNew().NonLazy();
        // Works only by listening to events, so it must exist from the start rather than wait
        // until someone asks for it.
        context.Register<WordTrailAnalyticsService>().FromNew().NonLazy();
        context.RegisterTimer<WordTrailUpdateTimer>();
        context.RegisterTimer<DoubleTrailUpdateTimer>();
        context.RegisterEvent<WordTrailOpenCommand>();
        context.RegisterEvent<WordTrailStateRefreshEvent>();
        context.RegisterEvent<WordTrailProgressAddedEvent>();
    }
}

/// <summary>Lets the trail be seen, in the menu and between two levels.</summary>
public sealed class WordTrailMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<WordTrailViewController>().FromNew().NonLazy();
        context.RegisterFactory(WordTrailTemplates.View).To<IViewSource<WordTrailView>>();
        context.Register<WordTrailButtonViewController>().FromNew().NonLazy();
    }
}

/// <summary>Lets it show itself, which it does only in the menu.</summary>
public sealed class WordTrailAutoOpenInstaller : Installer
{
    public override void Install(Context context) => context.RegisterAutoOpener<WordTrailAutoOpener>();
}

/// <summary>Lets the words of a level count.</summary>
public sealed class WordTrailGameInstaller : Installer
{
    /// <summary>
    /// Created at once, since words found before it listens would not be counted.
    /// </summary>
    public override void Install(Context context) => context.Register<WordTrailItemCollector>().FromNew().NonLazy();
}
