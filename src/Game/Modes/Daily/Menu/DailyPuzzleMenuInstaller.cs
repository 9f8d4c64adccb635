using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Modes.Daily;

/// <summary>Brings the daily puzzle into the menu: its button, the calendar, the last saying and the first lesson.</summary>
public sealed class DailyPuzzleMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<DailyPuzzleAudioSource>().FromNew();
        context.Register<DailyPuzzleViewController>().FromNew().NonLazy();
        context.RegisterFactory(DailyPuzzleTemplates.Calendar).To<IViewSource<DailyPuzzleView>>();
        context.Register<DailyPuzzleButtonViewController>().FromNew().To<IDailyPuzzleButtonAnchor>().ToSelf().NonLazy();
        context.RegisterFactory(DailyPuzzleConfig.ReadLive().BigButton ? DailyPuzzleButtonTemplates.Big : DailyPuzzleButtonTemplates.Small)
            .To<IViewSource<DailyPuzzleButtonView>>();
        // The menu itself decides when the saying takes the place of the game's name.
        context.Register<QuoteViewController>().FromNew().WithArguments(false).NonLazy();
        context.RegisterFactory(QuoteTemplates.InMenu).To<IViewSource<QuoteView>>();
        context.Register<DailyPuzzleTutorial>().FromNew().NonLazy();
    }
}
