using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Overlay;

namespace Tervin.Trellan.Haptics;

/// <summary>Binds the player of vibrations and those that every feature may use. The player's switches must be there before.</summary>
public sealed class HapticsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<HapticPlayer>().FromNew().ToSelf().To<IHapticPlayer>().NonLazy();
        context.Register<UIHapticSource>().FromNew();
        context.Register<ButtonClicks>().FromNew();
        context.Register<OverlayClicks>().FromNew().NonLazy();
    }
}
