using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Velk.Profile;

/// <summary>Binds what the whole program knows of the player.</summary>
public sealed class ProfileServicesInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<UserProfile>().FromNew().NonLazy();
        context.Register<AvatarProvider>().FromNew().WithArguments(Resources.Load<VectorPicture>("pictures/avatars/avatar-guest")!);
        context.Register<MemberFrameProvider>().FromNew();
        context.RegisterEvent<ProfileChangedEvent>();
        context.RegisterViewer<Toast>("ProfileToastContext", DrawingOrders.Strip);
    }

    /// <summary>The strip stays when the scene changes.</summary>
    sealed class Toast : Installer
    {
        public override void Install(Context context)
        {
            context.Register<ProfileToastViewController>().FromNew().NonLazy();
            context.RegisterFactory(ProfileToastView.Template).To<IViewSource<ProfileToastView>>();
        }
    }
}

/// <summary>The player's card, and the way to it from the menu.</summary>
public sealed class ProfileInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ProfileViewController>().FromNew();
        context.RegisterFactory(ProfileView.Template).To<IViewSource<ProfileView>>();
        context.Register<ProfileButtonViewController>().FromNew().NonLazy();
        context.RegisterFactory(ProfileButtonView.Template).To<IViewSource<ProfileButtonView>>();
        context.RegisterTimer<ProfileUpdateTimer>();
    }
}

/// <summary>The card for name and portrait, wherever a race may begin.</summary>
public sealed class ProfileEditInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ProfileEditViewController>().FromNew();
        context.RegisterFactory(ProfileEditView.Template).To<IViewSource<ProfileEditView>>();
    }
}
