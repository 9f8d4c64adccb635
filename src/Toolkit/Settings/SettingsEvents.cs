/*
 * Carries the request to open the settings, and the changes of sound, music and haptics with the
 * state that holds from then on.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

/// <summary>Asks for the settings screen.</summary>
public sealed class SettingsOpenCommand : Event;

public sealed class SoundSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}

public sealed class MusicSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}

public sealed class HapticSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}
