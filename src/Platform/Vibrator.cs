using System;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>The motor that lets a device tremble. A computer has none: nothing comes of what is asked, but one can listen in.</summary>
public static class Vibrator
{
    static Vibrator() => App.Ended += static () => Asked = null;

    /// <summary>Hears what would have been played.</summary>
    public static event Action<string>? Asked;

    public static bool IsVersionSupported => false;

    public static bool IsAdvancedHapticsSupported => false;

    public static bool HasAmplitudeModulation => false;

    public static bool HasFrequencyModulation => false;

    public static void PlayPattern(VibrationPattern pattern) => Tell($"{pattern}");

    /// <summary>One short knock.</summary>
    public static void PlayEmphasis(float amplitude, float frequency) => Tell($"emphasis {amplitude} {frequency}");

    public static void PlayConstant(float amplitude, float frequency, float seconds) => Tell($"constant {amplitude} {frequency} {seconds}");

    public static void PlayClip(VibrationClip clip, float start) => Tell($"clip of {clip.Content.Length} bytes from {start}");

    /// <summary>Changes what is playing.</summary>
    public static void Shape(float level, float frequencyShift) => Tell($"shape {level} {frequencyShift}");

    static void Tell(FormattableString what) => Asked?.Invoke(what.ToString(CultureInfo.InvariantCulture));
}
