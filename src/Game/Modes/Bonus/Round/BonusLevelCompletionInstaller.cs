using Tervin.Palvo.ServiceLocator;
using Velk.Reports;

namespace Velk.Modes.Bonus;

/// <summary>The course of a bonus round, from its first second to what comes after it.</summary>
public sealed class BonusLevelCompletionInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<BonusTimerService>().FromNew();
        context.Register<BonusLevelController>().FromNew().NonLazy();
        context.Register<BonusLevelCompletionHandler>().FromNew().NonLazy();
        context.Register<BonusLevelReport>().FromNew().To<ILevelReport>();
        context.Register<BonusSessionAdmin>().FromNew().NonLazy();
    }
}
