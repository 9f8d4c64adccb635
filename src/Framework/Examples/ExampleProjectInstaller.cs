/*
 * Puts the Purse in the project context, so it outlives scenes.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

public sealed class ExampleProjectInstaller : Installer
{
    public override void Install(Context context) => context.Register<Purse>().FromNew();
}
