using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Session;

/// <summary>Makes the end of a level the end of a level of the journey.</summary>
public sealed class StandardLevelCompletionInstaller : Installer
{
    public override void Install(Context context) => context.Register<LevelCompletionHandler>().FromNew().NonLazy();
}
