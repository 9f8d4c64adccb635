using System;
using System.Collections.Generic;

namespace Tervin.Platform.Android;

/// <summary>
/// Who answers for the Java classes that the program knows. Each of ours has just the members that somebody calls, with a capital
/// in front; they are found by name, so a search for references to them finds nothing.
/// </summary>
static class JavaClasses
{
    static readonly Dictionary<string, Type> Known = new()
    {
        // The engine and the system.
        ["com.tervin.engine.Player"] = typeof(Player),
        ["android.app.AlertDialog$Builder"] = typeof(AlertDialog),
        ["android.content.Intent"] = typeof(Intent),
        ["android.content.IntentFilter"] = typeof(IntentFilter),
        ["android.content.res.Configuration"] = typeof(Configuration),
        ["android.media.AudioManager"] = typeof(AudioManager),
        ["android.net.Uri"] = typeof(Address),
        ["android.os.BatteryManager"] = typeof(BatteryManager),
        ["android.os.Build$VERSION"] = typeof(SystemVersion),
        ["android.os.Process"] = typeof(ProcessorTime),
        ["android.os.SystemClock"] = typeof(SystemClock),
        ["android.preference.PreferenceManager"] = typeof(SharedPreferences),
        ["android.provider.Settings$System"] = typeof(SystemSettings),
        ["android.text.Html"] = typeof(Html),
        ["android.util.DisplayMetrics"] = typeof(DisplayMetrics),
        ["android.widget.EditText"] = typeof(EditText),

        // The store.
        ["com.google.android.gms.ads.identifier.AdvertisingIdClient"] = typeof(AdvertisingId),
        ["com.google.android.gms.appset.AppSet"] = typeof(AppSet),
        ["com.google.android.play.core.appupdate.AppUpdateManagerFactory"] = typeof(AppUpdates),

        // The app's own Java side.
        ["com.quassel.nativefilemanager.NativeFileManager"] = typeof(FileSizes),
        ["com.quassel.nativegallery.NativeGallery"] = typeof(Gallery),
        ["com.tervin.appshortcuts.AppShortcuts"] = typeof(AppShortcuts),
        ["com.tervin.corelib.CoreLib"] = typeof(LaunchExtras),
        ["com.tervin.deviceclassifier.DeviceClassifier"] = typeof(DeviceStrength),
        ["com.tervin.musicchecker.MusicChecker"] = typeof(OtherMusic),
        ["com.tervin.nativeview.CustomNativeView"] = typeof(BottomView),
        ["com.tervin.playgamesmanager.PlayGamesManager"] = typeof(PlayGamesManager),
        ["com.tervin.preciselocale.PreciseLocale"] = typeof(SystemLocale),
    };

    public static Type Find(string name) => Known.GetValueOrDefault(name) ?? throw new TypeLoadException($"There is no class {name}.");
}
