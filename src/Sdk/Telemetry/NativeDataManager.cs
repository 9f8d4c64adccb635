using System.Globalization;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Reports at the very first start how the player has set the device: dark or light, with small or large letters.</summary>
public static class NativeDataManager
{
    internal static void Init()
    {
        LogVisualPrefs();
        SessionTracker.AddSessionStartListener(LogVisualPrefs);
    }

    static void LogVisualPrefs()
    {
        if (!SessionTracker.IsFirstOpen)
            return;
        Analytics.LogEvent(
            "visual_prefs",
            [
                new("darkMode", NativeData.IsDarkModeOn ? "on" : "off"),
                new("fontSize", NativeData.FontSize.ToString(CultureInfo.InvariantCulture)),
                new("displaySize", NativeData.DisplaySize.ToString(CultureInfo.InvariantCulture)),
            ]);
    }
}
