using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Settings;

/// <summary>How the player's switches stand before they are touched.</summary>
[JsonSerializable]
public sealed class SettingsRemoteConfig
{
    [JsonAlias("music")]
    public bool musicDefault;

    [JsonAlias("sound")]
    public bool soundDefault = true;

    [JsonAlias("haptic")]
    public bool hapticDefault = true;
}
