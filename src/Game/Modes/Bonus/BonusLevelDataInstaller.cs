/*
 * Binds the loader, the filler, the session scope and two ready-made settings for the board of a
 * bonus round.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Levels;
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

/// <summary>Where the boards of bonus rounds come from, and what is different on them.</summary>
public sealed class BonusLevelDataInstaller : Installer
{
    public override void Install(Context context)
    {
        // BonusFillerProvider reads the grid that GetCurrentLevel leaves on the loader, so the
        // board and the filler have to meet one and the same instance.
        context.Register<BonusLevelDataLoader>().FromNew().To<ILevelDataLoader>().ToSelf();
        context.Register<BonusFillerProvider>().FromNew().To<IFillerProvider>().ToSelf();
        context.Register<BonusLevelSessionScope>().FromNew().To<ILevelSessionScope>();
        context.Register<PowerupAvailability>().FromInstance(PowerupAvailability.BonusMode());
        context.Register<WordsFoundRouting>().FromInstance(WordsFoundRouting.BonusStages());
    }
}
