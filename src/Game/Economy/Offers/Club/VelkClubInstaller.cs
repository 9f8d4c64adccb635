/*
 * Registers the club's config, service, events, timer, admin and popup for the project, and its
 * button separately for the menu and end screen. The service drives the rest through the events
 * and the timer registered here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Economy.Offers.Club;

/// <summary>Binds the club for the whole program: it opens from every scene.</summary>
public sealed class VelkClubInstaller : Installer
{
    public override void Install(Context context)
    {
        // A new VelkClubConfig goes along as the default, with 100 coins and 10 fireworks a day.
        context.Register<VelkClubConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.velk_club_config, new VelkClubConfig()));
        // Registered under its own type for the club's classes and as IClub for others.
        context.Register<VelkClubService>().FromNew().ToSelf().To<IClub>().NonLazy();
        context.RegisterEvent<VelkClubOpenCommand>();
        context.RegisterEvent<VelkClubStateRefreshEvent>();
        context.RegisterTimer<VelkClubMidnightTimer>();
        context.Register<VelkClubAdmin>().FromNew().NonLazy();
        context.RegisterViewer<Popup>("VelkClubContext", DrawingOrders.Shop);
    }

    sealed class Popup : Installer
    {
        public override void Install(Context context)
        {
            context.Register<VelkClubViewController>().FromNew().NonLazy();
            context.RegisterFactory(VelkClubView.Template).To<IViewSource<VelkClubView>>();
        }
    }
}

/// <summary>Puts the club into the menu.</summary>
public sealed class VelkClubMenuInstaller : Installer
{
    public override void Install(Context context) => context.Register<VelkClubMenuButton>().FromNew().NonLazy();
}
