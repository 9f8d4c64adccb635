using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Modes.Daily;

/// <summary>Brings the daily puzzle into the menu: its button, the calendar, the last saying and the first lesson.</summary>
public sealed class DailyPuzzleMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        // Asked once: look, place and lesson of the button must agree, also when the setting changes while the menu is there.
        var isBig = DailyPuzzleConfig.ReadLive().BigButton;
        context.Register<DailyPuzzleAudioSource>().FromNew();
        context.Register<DailyPuzzleViewController>().FromNew().NonLazy();
        context.RegisterFactory(DailyPuzzleTemplates.Calendar).To<IViewSource<DailyPuzzleView>>();
        context.Register<DailyPuzzleButtonViewController>().FromNew().WithArguments(isBig).To<IDailyPuzzleButtonAnchor>().ToSelf().NonLazy();
        context.RegisterFactory(isBig ? DailyPuzzleButtonTemplates.Big : DailyPuzzleButtonTemplates.Small).To<IViewSource<DailyPuzzleButtonView>>();
        // The menu itself decides when the saying takes the place of the game's name.
        context.Register<QuoteViewController>().FromNew().WithArguments(false).NonLazy();
        context.RegisterFactory(QuoteTemplates.InMenu).To<IViewSource<QuoteView>>();
        context.Register<DailyPuzzleTutorial>().FromNew().WithArguments(isBig).NonLazy();
    }
}
