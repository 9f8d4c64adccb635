/*
 * Registers the active game's config, menu config and purchase provider as ready instances.
 * Install throws if no game is registered or if the game has no purchase provider.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Purchases;

namespace Tervin.Trellan.Envelope;

/// <summary>Lets services ask for the game's settings.</summary>
public sealed class GameEnvelopeInstaller : Installer
{
    public override void Install(Context context)
    {
        var game = ActiveGameConfig.Instance.RuntimeConfig;
        context.Register<GameRuntimeConfig>().FromInstance(game);
        context.Register<MenuConfig>().FromInstance(game.MenuConfig);
        context.Register<IAPConfigProvider>().FromInstance(game.RequireIapConfigProvider());
    }
}
