/*
 * Registers the language catalog, the first-launch helpers, the language service and two events in
 * the context, from which their [Resolve] fields are filled.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Binds what the game knows about languages.</summary>
public sealed class LanguageSelectionBootstrapInstaller : Installer
{
    public override void Install(Context context)
    {
        // The catalog comes ready-made from the game's configuration, since its entries are
        // content that FromNew couldn't supply.
        context.Register<LanguageCatalogProvider>().FromInstance(ActiveGameConfig.Instance.RuntimeConfig.RequireLanguageCatalog());
        context.Register<CountryLanguageMap>().FromNew();
        context.Register<FirstLaunchTracker>().FromNew();
        context.Register<LanguageSelectionAutoSkipPolicy>().FromNew();
        // Also bound to the interface, which is what LanguageEnvironment asks for.
        context.Register<LanguageService>().FromNew().To<ILanguageService>();
        context.Register<LanguageEnvironment>().FromNew();
        context.RegisterEvent<LanguageChangedEvent>();
        context.RegisterEvent<LanguageSelectionOpenCommand>();
    }
}
