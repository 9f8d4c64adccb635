using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>The values that plug-ins leave for each other.</summary>
sealed class SharedPreferences
{
    public static SharedPreferences GetDefaultSharedPreferences(Activity context) => new();

    public string GetString(string key, string fallback) => Preferences.GetText(key, fallback);
}
