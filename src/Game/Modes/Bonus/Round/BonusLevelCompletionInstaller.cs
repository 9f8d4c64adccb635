using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;

namespace Velk.Modes.Bonus;

/// <summary>The course of a bonus round, from its first second to what comes after it.</summary>
public sealed class BonusLevelCompletionInstaller : Installer
{
    public override void Install(Context context)
    {
        if (!ActiveGameConfig.Instance.RuntimeConfig.MetaFeatures.BonusLevels)
            return;
        context.Register<BonusTimerService>().FromNew();
        context.Register<BonusLevelController>().FromNew().NonLazy();
        context.Register<BonusLevelCompletionHandler>().FromNew().NonLazy();
        context.Register<BonusSessionAdmin>().FromNew().NonLazy();
    }
}
