/*
 * Stores the player's three switches in persistent data and passes the remote defaults along with
 * each read, for keys without a value. Setters store and then send an event. Initialize reads the
 * defaults and listens for one fetch, after which a switch whose effective state has changed is
 * announced with the same events.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Settings;

/// <summary>The player's switches for sound, music and vibration. One that was never touched follows the game's defaults.</summary>
public sealed class UserSettings : IInitializable
{
    const string DOMAIN = "Settings";
    const string SOUND_KEY = "Sound";
    const string MUSIC_KEY = "Music";
    const string HAPTIC_KEY = "Haptic";

    [Resolve] readonly PersistentDataManager _persistentData = null!;
    SettingsRemoteConfig _remoteConfig = new();

    public void Initialize()
    {
        Read();
        RemoteConfigManager.AddFetchListener(FollowFirstFetch);
    }

    public bool GetSoundStatus() => _persistentData.Get(SOUND_KEY, DOMAIN, _remoteConfig.soundDefault);

    public bool GetMusicStatus() => _persistentData.Get(MUSIC_KEY, DOMAIN, _remoteConfig.musicDefault);

    public bool GetHapticStatus() => _persistentData.Get(HAPTIC_KEY, DOMAIN, _remoteConfig.hapticDefault);

    public void SetSoundStatus(bool isOn)
    {
        // Stored before the event goes out, so that a listener who asks GetSoundStatus gets the
        // new value. The event is sent even if the value is the same as before.
        _persistentData.Set(SOUND_KEY, DOMAIN, isOn);
        this.SendEvent(new SoundSettingChangedEvent(isOn));
    }

    public void SetMusicStatus(bool isOn)
    {
        _persistentData.Set(MUSIC_KEY, DOMAIN, isOn);
        this.SendEvent(new MusicSettingChangedEvent(isOn));
    }

    public void SetHapticStatus(bool isOn)
    {
        _persistentData.Set(HAPTIC_KEY, DOMAIN, isOn);
        this.SendEvent(new HapticSettingChangedEvent(isOn));
    }

    /// <summary>
    /// The fallback is a fresh config: sound and haptic on, music off.
    /// </summary>
    void Read() => _remoteConfig = RemoteConfigManager.GetJsonClass(RC.settings_config, new SettingsRemoteConfig());

    // Sound is there before the first values. Later ones wait for the next start: nobody's music begins because of them.
    void FollowFirstFetch()
    {
        RemoteConfigManager.RemoveFetchListener(FollowFirstFetch);
        // Taken before Read replaces the defaults, since the getters would answer with the new
        // ones afterwards. A switch with a stored value gives the same answer twice and sends
        // nothing. If untouched music goes from false to true, the event carries true, the
        // opposite of the old state.
        var (sound, music, haptic) = (GetSoundStatus(), GetMusicStatus(), GetHapticStatus());
        Read();
        if (GetSoundStatus() != sound)
            this.SendEvent(new SoundSettingChangedEvent(!sound));
        if (GetMusicStatus() != music)
            this.SendEvent(new MusicSettingChangedEvent(!music));
        if (GetHapticStatus() != haptic)
            this.SendEvent(new HapticSettingChangedEvent(!haptic));
    }
}
