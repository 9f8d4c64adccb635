/*
 * Defines two contexts as lists of installers, one for the start of the program and one for the
 * end of loading, and registers them under their names. Each list holds the shared installers
 * first and then those of the features that are switched on. The lists are built when a template
 * is carried out, not when this class is first touched, because Features.InstallersFor needs the
 * game's configuration.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.General.Notifications;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Startup;
using Velk.Boosters;
using Velk.Economy.Catalogue;
using Velk.Economy.Offers;
using Velk.Economy.Shop;
using Velk.Progression.Redeem;
using Velk.Start;

namespace Velk.Desktop;

/// <summary>The services that outlive every scene.</summary>
static class Contexts
{
    /// <summary>There before the first scene.</summary>
    static readonly Template<Context> Bootstrap = new("BootstrapContext", static (context, _) => context.Installers.AddRange(
    [
        typeof(GameEnvelopeInstaller),
        typeof(BootstrapTrellanInstaller),
        typeof(SettingsInstaller),
        typeof(AudioInstaller),
        typeof(HapticsInstaller),
        typeof(InfoPopupInstaller),
        typeof(LanguageSelectionBootstrapInstaller),
        typeof(GameBootstrapInstaller),
        typeof(BoostersBootstrapInstaller),
        .. Features.InstallersFor(static feature => feature.Program),
    ]));

    /// <summary>There once the loading screen may end.</summary>
    static readonly Template<Context> Project = new("ProjectContext", static (context, _) => context.Installers.AddRange(
    [
        typeof(ProjectTrellanInstaller),
        typeof(NotificationsProjectInstaller),
        typeof(ItemTableInstaller),
        typeof(ShopPurchaseInstaller),
        typeof(MonetizationInstaller),
        typeof(BoostersProjectInstaller),
        typeof(RedeemProjectInstaller),
        .. Features.InstallersFor(static feature => feature.Project),
    ]));

    /// <summary>
    /// Requires that GameEnvelope.Register has run, which Composition ensures by placing it before
    /// the first picture and this before the first scene.
    /// </summary>
    public static void Load()
    {
        // Both templates are registered before LoadContexts is called, so that they can already be
        // found by name.
        Resources.Register(Bootstrap.Name, Bootstrap);
        Resources.Register(Project.Name, Project);
        RootContextCreator.LoadContexts();
    }
}
