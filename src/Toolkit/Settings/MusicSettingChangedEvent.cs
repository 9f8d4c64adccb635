/*
 * Tells followers whether music is on, fixed at creation.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

public sealed class MusicSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}
