/*
 * Binds all that one daily puzzle needs on top of the shared board: its day, the loader of its
 * level, the quote list, the suns and the report. The end of the puzzle goes into the same context
 * through DailyEndGameInstaller.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.WordList;
using Velk.Reports;

namespace Velk.Modes.Daily;

/// <summary>Makes a level the puzzle of a day: its saying in the place of the word list, its suns, and its end.</summary>
public sealed class DailyGameInstaller : Installer
{
    public override void Install(Context context)
    {
        // Take clears the pending date as it reads it, so it is called once here and the instance
        // shared; another call would give today.
        context.Register<DailySession>().FromInstance(DailySession.Take());
        context.Register<DailyLevelDataLoader>().FromNew().To<ILevelDataLoader>().ToSelf();
        context.Register<DailyLevelSessionScope>().FromNew().To<ILevelSessionScope>();
        context.Register<DailyLevelDataVariantConfig>().FromInstance(
            RemoteConfigManager.GetJsonClass(RC.daily_level_variants, new DailyLevelDataVariantConfig()));
        LevelDataInstaller.RegisterFiller(context);
        context.Register<PowerupAvailability>().FromInstance(PowerupAvailability.AllEnabled());
        context.Register<WordsFoundRouting>().FromInstance(WordsFoundRouting.Shared());

        context.Register<DailyWordListAudioSource>().FromNew();
        context.Register<DailyWordListViewController>().FromNew().To<IWordListController>().ToSelf().NonLazy();
        context.RegisterFactory(DailyWordListTemplates.List).To<IViewSource<DailyWordListView>>();
        context.Register<DailySunController>().FromNew().NonLazy();
        context.Register<DailySunTutorial>().FromNew().NonLazy();

        // Given the same context, so that the completion handler can resolve the session and the
        // suns bound above.
        new DailyEndGameInstaller().Install(context);
        context.Register<DailyLevelReport>().FromNew().To<ILevelReport>().NonLazy();
        context.Register<DailyAdmin>().FromNew().NonLazy();
    }
}
