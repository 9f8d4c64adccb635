using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

/// <summary>Binds the player's switches. They must be there before whatever plays sounds.</summary>
public sealed class SettingsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<UserSettings>().FromNew();
        context.RegisterEvent<SettingsOpenCommand>();
        context.RegisterEvent<SoundSettingChangedEvent>();
        context.RegisterEvent<MusicSettingChangedEvent>();
        context.RegisterEvent<HapticSettingChangedEvent>();
    }
}
