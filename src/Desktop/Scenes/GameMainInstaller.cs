/*
 * Fills the context of a level in three steps: the sounds, haptics and events, then the services
 * of the session, then three inner contexts for board, dragging and preview. Each inner context
 * gets a single installer from its template and shares with the level only the types named by
 * Expose. LevelFeatures.All carries this installer into the journey, daily and bonus scenes, so a
 * change here reaches all three.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Velk.Board;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;
using Velk.Board.Preview;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Board.Words;
using Velk.LevelEnd;
using Velk.Reports;

namespace Velk.Desktop.Scenes;

/// <summary>
/// What every level shares, whatever its mode: the session, its events and its end, the board and the finger on it.
/// A mode adds where its levels come from, its list of words and what its end means. The order is that of the start.
/// </summary>
public sealed class GameMainInstaller : Installer
{
    static readonly Template<Context> Board = new("BoardContext", static (context, _) => context.Installers.Add(typeof(BoardInstaller)));

    static readonly Template<Context> Dragging = new("DragSelectionContext", static (context, _) => context.Installers.Add(typeof(DragSelectionInstaller)));

    static readonly Template<Context> Preview = new("PreviewContext", static (context, _) => context.Installers.Add(typeof(PreviewInstaller)));

    /// <summary>
    /// Since the order of the lines is the order of the start, a new service belongs after those
    /// that must be running before it.
    /// </summary>
    public override void Install(Context context)
    {
        context.Register<LevelFlowAudioSource>().FromNew();
        context.Register<LevelSessionHapticSource>().FromNew();
        context.Register<LevelSessionHapticHandler>().FromNew().NonLazy();
        RegisterEvents(context);

        context.Register<DictionaryService>().FromNew();
        // Registered under the interface and under its own type, as is BoardClearBudget below;
        // LevelWordsProvider is registered under its interface only, so ask for
        // ILevelWordsProvider.
        context.Register<LevelSessionTracker>().FromNew().To<ILevelSessionSummary>().ToSelf().NonLazy();
        context.Register<LevelWordsProvider>().FromNew().To<ILevelWordsProvider>().NonLazy();
        context.Register<SessionStatsRecorder>().FromNew().NonLazy();
        context.Register<InteractionManager>().FromNew().NonLazy();
        context.Register<BoardClearBudget>().FromNew().To<IBoardClearBudget>().ToSelf().NonLazy();
        context.Register<AllWordsFoundCoordinator>().FromNew().NonLazy();
        context.Register<BannerLifecycle>().FromNew().NonLazy();
        context.Register<LevelAnalyticsService>().FromNew().NonLazy();
        context.Register<GameAdmin>().FromNew().NonLazy();
        context.Register<LevelStartAudioPlayer>().FromNew().NonLazy();
        context.Register<AlphabetService>().FromNew().NonLazy();

        // What the board's installer registers stays inside the board unless it is listed here; a
        // level service that needs another of its types needs another Expose.
        context.RegisterContext().FromPrefab(Board)
            .Expose<BoardViewController>().Expose<HighlightView.Pool>().Expose<HighlightColorRotator>()
            .Expose<RevealedCellRegistry>().Expose<PlacementCellMapper>().Expose<WordAudioSource>().Expose<WordCompletionSideEffects>();
        // Nothing is exposed from dragging, so the rest of the level learns of it through events
        // such as DragSelectionStartedEvent.
        context.RegisterContext().FromPrefab(Dragging);
        context.RegisterContext().FromPrefab(Preview).Expose<IPreviewFlightSource>();
    }

    /// <summary>
    /// The first six events are registered with their interfaces too, the seven after them by their
    /// own type only. A listener that asks for an interface of one of those seven needs
    /// includeInterfaces there as well.
    /// </summary>
    static void RegisterEvents(Context context)
    {
        context.RegisterEvent<DragSelectionStartedEvent>(includeInterfaces: true);
        context.RegisterEvent<WordHighlightChangedEvent>(includeInterfaces: true);
        context.RegisterEvent<WordFoundEvent>(includeInterfaces: true);
        context.RegisterEvent<WordFoundFlightLandedEvent>(includeInterfaces: true);
        context.RegisterEvent<WordSubmissionFailedEvent>(includeInterfaces: true);
        context.RegisterEvent<DragSelectionEndedEvent>(includeInterfaces: true);
        context.RegisterEvent<BonusWordFoundEvent>();
        context.RegisterEvent<BonusWordRepeatedEvent>();
        context.RegisterEvent<BonusWordFlightLandedEvent>();
        context.RegisterEvent<AllWordsFoundEvent>();
        context.RegisterEvent<BonusWordsFoundEvent>();
        context.RegisterEvent<LevelTimedOutEvent>();
        context.RegisterEvent<WordBankUnlockedEvent>();
        context.RegisterStream<LevelCompletedStream>();
    }
}
