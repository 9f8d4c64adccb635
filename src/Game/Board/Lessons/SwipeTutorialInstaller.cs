/*
 * Creates the swipe tutorial eagerly, so that it exists without being requested.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Lessons;

public sealed class SwipeTutorialInstaller : Installer
{
    public override void Install(Context context) => context.Register<SwipeTutorial>().FromNew().NonLazy();
}
