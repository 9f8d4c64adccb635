/*
 * Registers ActivityCounter and OtherComputers as NonLazy, so that both exist without anybody
 * asking for them.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.EveryComputer;

public sealed class EveryComputerProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ActivityCounter>().FromNew().NonLazy();
        context.Register<OtherComputers>().FromNew().NonLazy();
    }
}
