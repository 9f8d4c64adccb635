/*
 * Registers the first-seen tutorial of bonus levels, without waiting for a request, only while the
 * runtime config enables them.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;

namespace Velk.Modes.Bonus;

public sealed class BonusTutorialInstaller : Installer
{
    public override void Install(Context context)
    {
        if (ActiveGameConfig.Instance.RuntimeConfig.MetaFeatures.BonusLevels)
            context.Register<BonusFirstSeenTutorial>().FromNew().NonLazy();
    }
}
