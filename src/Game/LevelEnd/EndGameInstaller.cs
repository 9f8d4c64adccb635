/*
 * Registers what follows the end of a journey level, along with a factory for the end screen's own
 * context.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.LevelEnd;

/// <summary>The end of a level of the journey.</summary>
public sealed class EndGameInstaller : Installer
{
    /// <summary>
    /// The screen's installers come from EndScreenFeatures.All in the order of that array, so a new
    /// feature is added there.
    /// </summary>
    static readonly Template<Context> EndScreen = new("EndScreenContext", static (context, _) => context.Installers.AddRange(EndScreenFeatures.All));

    public override void Install(Context context)
    {
        context.Register<EndGameProgressData>().FromNew().NonLazy();
        context.Register<VoyageEndGameTransfer>().FromNew().NonLazy();
        context.RegisterFactory<EndGameButtonsContextFactory>(EndScreen);
        context.Register<EndGameButtonsSpawner>().FromNew().NonLazy();
        context.Register<EndGameUILayoutCloser>().FromNew().NonLazy();
    }
}
