/*
 * Carries an on-or-off state that is fixed when the event is made.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

public sealed class HapticSettingChangedEvent(bool enabled) : Event
{
    public bool Enabled => enabled;
}
