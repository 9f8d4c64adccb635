/*
 * Offers testers two ways to try vibrations: three tuned numbers, or one of the presets. Both can
 * be played at once or stored under a name through VibrationManager, which keeps the stored
 * values; the panel itself holds only what is being edited. The Android multiplier and the
 * capability flags are read live from VibrationManager and Vibrator, so they have no copy here
 * that could go stale.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform;

namespace Tervin.Vibrations;

/// <summary>Lets testers feel vibrations and tune them by name.</summary>
public sealed class VibrationsPanel
{
    [AdminValue("Custom Vibration/Amplitude")]
    public float Amplitude { get; set; }

    [AdminValue("Custom Vibration/Frequency")]
    public float Frequency { get; set; }

    [AdminValue("Custom Vibration/Duration")]
    public float Duration { get; set; }

    /// <summary>Choosing a name shows what is stored under it.</summary>
    [AdminValue("Custom Vibration/Target Enum")]
    public string Target
    {
        get;
        set
        {
            // Looking up the name overwrites amplitude, frequency and duration, so tuning done
            // before choosing a name is lost. The initial "" goes straight into the backing field
            // and triggers no lookup.
            field = value;
            (Amplitude, Frequency, Duration) = VibrationManager.GetCustomVibration(value);
        }
    } = "";

    [AdminValue("Custom Vibration/Android Amplitude Multiplier")]
    public float AndroidAmplitudeMultiplier
    {
        get => VibrationManager.AndroidAmplitudeMultiplier;
        set => VibrationManager.AndroidAmplitudeMultiplier = value;
    }

    [AdminValue("Preset Vibration/Vibration Pattern")]
    public VibrationPreset TargetPreset { get; set; }

    [AdminValue("Preset Vibration/Target Vibration")]
    public string TargetPresetVibration { get; set; } = "";

    [AdminValue("Vibration Capabilities/Is Version Supported")]
    public bool IsVersionSupported => Vibrator.IsVersionSupported;

    [AdminValue("Vibration Capabilities/Is Advanced Haptics Supported")]
    public bool IsAdvancedHapticsSupported => Vibrator.IsAdvancedHapticsSupported;

    [AdminValue("Vibration Capabilities/Has Amplitude Modulation")]
    public bool HasAmplitudeModulation => Vibrator.HasAmplitudeModulation;

    [AdminValue("Vibration Capabilities/Has Frequency Modulation")]
    public bool HasFrequencyModulation => Vibrator.HasFrequencyModulation;

    /// <summary>
    /// Plays the three numbers as they stand, stored or not; Target has no part in it.
    /// </summary>
    [AdminMethod("Custom Vibration/Vibrate")]
    public void VibrateCustom() => VibrationManager.VibrateCustom(null, Amplitude, Frequency, Duration);

    [AdminMethod("Custom Vibration/Set Vibration")]
    public void SetCustomVibration() => VibrationManager.SetCustomVibration(Target, Amplitude, Frequency, Duration);

    [AdminMethod("Preset Vibration/Vibrate")]
    public void Vibrate() => VibrationManager.VibratePreset(null, TargetPreset);

    [AdminMethod("Preset Vibration/Set Vibration")]
    public void SetVibration() => VibrationManager.SetPresetVibration(TargetPresetVibration, TargetPreset);
}
