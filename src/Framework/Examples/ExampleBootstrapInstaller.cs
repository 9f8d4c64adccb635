using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

public sealed class ExampleBootstrapInstaller : Installer
{
    // Timers look for this interface to know the time.
    public override void Install(Context context) => context.Register<ComputerClock>().FromNew().To<ITimerProvider>();
}
