using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Mechanics;

/// <summary>Gives the levels of the journey their kinds.</summary>
public sealed class MechanicsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<MechanicRegistry>().FromNew();
        // The registry is filled before the dispatcher asks it.
        context.Register<PassiveCoverMechanicsInstaller>().FromNew().NonLazy();
        context.Register<MechanicDispatcher>().FromNew().NonLazy();
    }
}
