using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Audio;

/// <summary>Binds the player of sounds and the tables that every feature may use. The player's switches must be there before.</summary>
public sealed class AudioInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<AudioPlayer>().FromPrefab(AudioPlayer.Template).ToSelf().To<IAudioPlayer>().NonLazy();
        context.Register<UIAudioSource>().FromNew();
        context.Register<MonetizationAudioSource>().FromNew();
        context.Register<MusicAudioSource>().FromNew();
        context.Register<MusicController>().FromNew().NonLazy();
    }
}
