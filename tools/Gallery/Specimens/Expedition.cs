/*
 * Opens the journey map with services of its own, as a player at a given level would find it.
 * Build hands the Services installer to ProgramServices, which registers what the map needs along
 * with a Traveller; that one sets the progress and then opens the map. The concrete classes differ
 * only in the level they pass: 1, 300 or 900.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Play;
using Tervin.Trellan.Progress;
using Velk.Expedition;

namespace Velk.Gallery.Specimens;

/// <summary>The map, as it is at some level. It can be played with.</summary>
abstract class ExpeditionMap(int level) : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        ProgramServices.Open(new Services(level), typeof(ExploreViewInstaller));
    }

    sealed class Services(int level) : ScriptableObjectInstaller
    {
        public override void Install(Context context)
        {
            context.Register<OneLanguage>().FromNew().To<ILanguageService>();
            context.Register<GamePropertiesService>().FromNew().ToSelf().To<IGamePropertiesTotals>().NonLazy();
            context.Register<LevelLoopConfig>().FromInstance(LevelLoopConfig.OfJourney());
            context.Register<LevelLoopService>().FromNew();
            context.Register<ProgressTracker>().FromNew().NonLazy();
            // The level goes in as a constructor argument, while the other members are resolved.
            // Nothing here asks for a Traveller, so NonLazy is needed to have it made.
            context.Register<Traveller>().FromNew().WithArguments(level).NonLazy();
            context.RegisterEvent<LanguageChangedEvent>();
            context.RegisterEvent<PlayCommand>();
        }
    }

    sealed class Traveller(int level) : IInitializable
    {
        [Resolve] readonly ProgressTracker _progress = null!;
        [Resolve] readonly ExploreViewController _map = null!;

        public void Initialize()
        {
            // The level must be visited before the map opens, so that the map finds the progress
            // already in place.
            _progress.Visit(level);
            _map.Open(forceOpen: true, queuePriority: 0);
        }
    }
}

sealed class ExpeditionBegins() : ExpeditionMap(1);

sealed class ExpeditionHalfWay() : ExpeditionMap(300);

/// <summary>After the last level the journey goes on, and nothing is locked any more.</summary>
sealed class ExpeditionGoesOn() : ExpeditionMap(900);
