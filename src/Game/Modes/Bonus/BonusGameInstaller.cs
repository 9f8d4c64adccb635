using Tervin.Palvo.ServiceLocator;

namespace Velk.Modes.Bonus;

/// <summary>Makes a level a round against the clock: its board, its ticket in the place of the word list, and its two offers.</summary>
public sealed class BonusGameInstaller : Installer
{
    public override void Install(Context context)
    {
        new BonusLevelDataInstaller().Install(context);
        new BonusLevelCompletionInstaller().Install(context);
        new BonusWordListInstaller().Install(context);
        new BonusEndGameOfferInstaller().Install(context);
        context.Register<BonusFirstSeenTutorial>().FromNew().NonLazy();
    }
}
