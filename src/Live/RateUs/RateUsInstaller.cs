/*
 * Registers the settings, the service, the popup and its opener in one context, since the opener
 * and the controller resolve the same RateUsService.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.RateUs;

/// <summary>Binds the question to the end of a level.</summary>
public sealed class RateUsInstaller : Installer
{
    public override void Install(Context context)
    {
        // The new RateUsConfig is the default: level 10, 180 and 60 days.
        context.Register<RateUsConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.rate_us_config, new RateUsConfig()));
        context.Register<RateUsService>().FromNew().NonLazy();
        context.Register<RateUsViewController>().FromNew().NonLazy();
        context.RegisterAutoOpener<RateUsAutoOpener>();
        context.RegisterFactory(RateUsView.Template).To<IViewSource<RateUsView>>();
    }
}
