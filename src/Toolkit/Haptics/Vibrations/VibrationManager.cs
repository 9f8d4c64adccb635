/*
 * Passes vibrations on to one manager chosen by platform and keeps what was stored under names.
 * The Vibrate methods for presets, custom and curved vibrations first check the developers' switch
 * in the preferences, then let Recall choose between the given values and the remembered ones. The
 * Set methods store through Remember without playing. The dictionaries, the amplitude multiplier
 * and the routine host belong to the manager, so replacing it starts all of them afresh.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Vibrations;

/// <summary>
/// Lets the device vibrate. A vibration may be given a name: then the first one played or set under it is played
/// whenever the name is used again.
/// </summary>
public static class VibrationManager
{
    const string VIBRATION_STATUS_KEY = "QZL.VibrationStatus";

    static BaseVibrationManager? _instance;

    /// <summary>
    /// Once the app has ended, the next use of Instance builds a new manager with empty
    /// dictionaries and a multiplier of 1.
    /// </summary>
    static VibrationManager() => App.Ended += static () => _instance = null;

    public static Dictionary<string, VibrationPreset> VibrationData => Instance.VibrationData;

    public static Dictionary<string, VibrationParameters> CustomVibrationData => Instance.CustomVibrationData;

    public static float AndroidAmplitudeMultiplier
    {
        get => Instance.AndroidAmplitudeMultiplier;
        set => Instance.AndroidAmplitudeMultiplier = value;
    }

    /// <summary>What the device vibrates with; chosen by the platform, unless a test brings another.</summary>
    internal static BaseVibrationManager Instance
    {
        // The choice is made at first use and kept; setting Instance to null lets it be made
        // again.
        get => _instance ??= Device.Platform switch
        {
            DevicePlatform.Android => new VibrationManagerAndroid(),
            DevicePlatform.IOS => new VibrationManagerIOS(),
            _ => new VibrationManagerPlaceholder(),
        };
        set => _instance = value;
    }

    /// <summary>A switch for developers, apart from the player's own.</summary>
    public static bool IsVibrationEnabled() => Preferences.GetInt(VIBRATION_STATUS_KEY, 1) == 1;

    public static void EnableVibration() => Preferences.Set(VIBRATION_STATUS_KEY, 1);

    public static void DisableVibration() => Preferences.Set(VIBRATION_STATUS_KEY, 0);

    public static void VibratePreset(string? vibrationName, VibrationPreset vibrationPreset)
    {
        if (IsVibrationEnabled())
            Instance.Haptic(Recall(VibrationData, vibrationName, vibrationPreset));
    }

    /// <summary>
    /// Overwrites what the name stood for, whereas VibratePreset stores its preset only if the name
    /// is still free.
    /// </summary>
    public static void SetPresetVibration(string? vibrationName, VibrationPreset vibrationPreset) =>
        Remember(VibrationData, vibrationName, vibrationPreset);

    public static void VibrateCustom(string? vibrationName, float amplitude, float frequency, float duration)
    {
        if (!IsVibrationEnabled())
            return;
        var vibration = Recall(CustomVibrationData, vibrationName, new(amplitude, frequency, duration));
        // The remembered duration decides, not the one passed in: a name first stored with 0 stays
        // a single knock even if a later call asks for 0.5 seconds.
        if (vibration.Duration == 0)
            Instance.HapticCustom(vibration.Amplitude, vibration.Frequency);
        else
            Instance.HapticCustomWithDuration(vibration.Amplitude, vibration.Frequency, vibration.Duration);
    }

    public static void SetCustomVibration(string? vibrationName, float amplitude, float frequency, float duration) =>
        Remember(CustomVibrationData, vibrationName, new(amplitude, frequency, duration));

    /// <summary>
    /// An unknown name gives default parameters and is not stored.
    /// </summary>
    public static VibrationParameters GetCustomVibration(string vibrationName) =>
        CustomVibrationData.GetValueOrDefault(vibrationName) ?? new();

    public static void VibrateCurved(string? vibrationName, Ease amplitudeCurve, Ease frequencyCurve, float duration)
    {
        if (!IsVibrationEnabled())
            return;
        // Curves run as a routine over several frames and need a living host to run on. It is made
        // at the first curved vibration, persists across scenes, and is made again if it is gone
        // or the manager was replaced.
        if (!Instance.RoutineHost.Exists())
        {
            var host = new SceneObject(nameof(VibrationManager));
            host.Persist();
            Instance.RoutineHost = host.Add<VibrationRoutineHost>();
        }
        var vibration = Recall(Instance.AlternatingVibrationData, vibrationName, new(amplitudeCurve, frequencyCurve, duration));
        Instance.HapticCustomAlternating(vibration.AmplitudeCurve, vibration.FrequencyCurve, vibration.Duration);
    }

    public static void SetCurvedVibration(string? vibrationName, Ease amplitudeCurve, Ease frequencyCurve, float duration) =>
        Remember(Instance.AlternatingVibrationData, vibrationName, new(amplitudeCurve, frequencyCurve, duration));

    public static void VibrateClip(VibrationClip clip, float seek) => Instance.HapticClip(clip, seek);

    static T Recall<T>(Dictionary<string, T> known, string? name, T given)
    {
        if (string.IsNullOrEmpty(name))
            return given;
        // TryAdd leaves an existing entry alone: after "win" was played with Rigid, a call with
        // "win" and Soft still plays Rigid.
        known.TryAdd(name, given);
        return known[name];
    }

    static void Remember<T>(Dictionary<string, T> known, string? name, T vibration)
    {
        if (name != null)
            known[name] = vibration;
    }
}
