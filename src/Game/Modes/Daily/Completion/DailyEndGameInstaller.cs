/*
 * Wires the end of a daily puzzle into the context of the running level. The handler waits for the
 * last word and records the puzzle, while the other services open and close the end screen. That
 * screen gets a context of its own from EndScreen, whose installers add the buttons, the quote and
 * the leaf of the month.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;
using Velk.LevelEnd;

namespace Velk.Modes.Daily;

/// <summary>The end of a daily puzzle: its saying whole, its leaf in the month, and the way on.</summary>
public sealed class DailyEndGameInstaller : Installer
{
    static readonly Template<Context> EndScreen = new("DailyEndScreenContext", static (context, _) => context.Installers.AddRange(
    [
        typeof(SpreadButtonsInstaller),
        typeof(HomeButtonInstaller),
        typeof(FinishedPuzzleInstaller),
        typeof(PlayButtonInstaller),
    ]));

    public override void Install(Context context)
    {
        context.Register<DailyHapticSource>().FromNew();
        // No class here asks for the handler, which acts only through the event it follows from
        // Initialize, so it has to be made without being asked for.
        context.Register<DailyLevelCompletionHandler>().FromNew().NonLazy();
        context.Register<VoyageEndGameTransfer>().FromNew().NonLazy();
        context.RegisterFactory<EndGameButtonsContextFactory>(EndScreen);
        context.Register<EndGameButtonsSpawner>().FromNew().NonLazy();
        context.Register<EndGameUILayoutCloser>().FromNew().NonLazy();
    }

    sealed class SpreadButtonsInstaller : EndGameButtonsInstaller
    {
        protected override Template<FullscreenButtonLayout> Layout => EndScreenTemplates.SpreadLayout;
    }

    sealed class FinishedPuzzleInstaller : Installer
    {
        public override void Install(Context context)
        {
            context.Register<QuoteViewController>().FromNew().WithArguments(true).NonLazy();
            context.RegisterFactory(QuoteTemplates.AtEnd).To<IViewSource<QuoteView>>();
            // Bound under both types, so that whoever wants an IGlowTarget gets the controller
            // that holds the open leaf.
            context.Register<DailyPuzzleEndGameViewController>().FromNew().ToSelf().To<IGlowTarget>().NonLazy();
            context.RegisterFactory(DailyPuzzleEndGameTemplate.Leaf).To<IViewSource<DailyPuzzleEndGameView>>();
            context.Register<EndGameGlowReceiver>().FromNew().NonLazy();
        }
    }
}
