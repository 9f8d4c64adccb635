/*
 * Registers the services for the end of a level, and a factory that gets the end screen as a
 * template. The screen is thus a context with its own installers, apart from those of the level.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;
using Velk.LevelEnd;

namespace Velk.Desktop.Scenes;

/// <summary>The end of a level of the journey.</summary>
public sealed class EndGameInstaller : Installer
{
    /// <summary>
    /// The features' installers come after the game's own, so a new piece of the end screen can
    /// come from a feature without a change here.
    /// </summary>
    static readonly Template<Context> EndScreen = new("EndScreenContext", static (context, _) => context.Installers.AddRange(
    [
        typeof(EndGameButtonsInstaller),
        typeof(DoubleEdgedButtonHolderInstaller),
        typeof(HomeButtonInstaller),
        typeof(CongratulationsInstaller),
        typeof(NextVoyageInstaller),
        typeof(PlayButtonInstaller),
        .. Features.InstallersFor(static feature => feature.EndScreen),
    ]));

    public override void Install(Context context)
    {
        context.Register<EndGameProgressData>().FromNew().NonLazy();
        context.Register<VoyageEndGameTransfer>().FromNew().NonLazy();
        context.RegisterFactory<EndGameButtonsContextFactory>(EndScreen);
        context.Register<EndGameButtonsSpawner>().FromNew().NonLazy();
        context.Register<EndGameUILayoutCloser>().FromNew().NonLazy();
    }
}
