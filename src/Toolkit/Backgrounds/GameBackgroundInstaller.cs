using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Backgrounds;

/// <summary>The player's place behind a level: its landmark looks out above the board.</summary>
public sealed class GameBackgroundInstaller : Installer
{
    public override void Install(Context context) => Install(context, rise: 1);

    internal static void Install(Context context, float rise)
    {
        new BackgroundContextInstaller().Install(context);
        context.Register<GameBackgroundConfigurer>().FromNew().WithArguments(rise).NonLazy();
    }
}
