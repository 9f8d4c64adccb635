/*
 * Carries the sound state that holds from now on.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

public sealed class SoundSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}
