/*
 * Sends a HapticData to the VibrationManager call that fits its Type, as long as the player's
 * switch is on. The switch is read once in Initialize and then kept current by an event, so Play
 * does not ask the settings each time. Before Initialize the flag is false and Play does nothing.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Settings;
using Tervin.Vibrations;

namespace Tervin.Trellan.Haptics;

/// <summary>Plays vibrations while the player's switch is on.</summary>
public sealed class HapticPlayer : IInitializable, IHapticPlayer
{
    [Resolve] readonly UserSettings _userSettings = null!;
    bool _hapticEnabled;

    public void Initialize()
    {
        _hapticEnabled = _userSettings.GetHapticStatus();
        this.FollowEvent<HapticSettingChangedEvent>(change => _hapticEnabled = change.Enabled);
    }

    public void Play(HapticData? data)
    {
        if (!_hapticEnabled || data == null)
            return;
        switch (data.Type)
        {
            case HapticType.Preset:
                // The null name means that nothing is remembered: the values in data are what is
                // played, each time.
                VibrationManager.VibratePreset(null, data.Preset);
                break;
            case HapticType.Custom:
                VibrationManager.VibrateCustom(null, data.Amplitude, data.Frequency, data.Duration);
                break;
            case HapticType.Curved:
                VibrationManager.VibrateCurved(null, data.AmplitudeCurve, data.FrequencyCurve, data.Duration);
                break;
        }
    }
}
