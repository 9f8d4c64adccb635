using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

/// <summary>The lessons about helpers and covered words. Only one shows at a time, the first that is due.</summary>
public sealed class BoosterTutorialInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<RevealHintTutorial>().FromNew().NonLazy();
        context.Register<RevealMagnetTutorial>().FromNew().NonLazy();
        context.Register<HiddenWordTutorial>().FromNew().NonLazy();
    }
}
